#pragma once

#include "engine/base/Json.h"
#include "engine/base/JsonWriter.h"
#include "engine/base/Log.h"
#include "framework/core/GlobalData.h"
#include "framework/data/storage/JsonDataStorageUtils.h"

namespace velk
{

// A configuration asset that save files refer to by its save id: reward pools, reward types.
class ASavedDefinition : public Asset
{
public:
    static void Describe(TypeBuilder<ASavedDefinition>& type)
    {
        type.Base<Asset>().Field("uniqueID", &ASavedDefinition::_uniqueId);
    }

    virtual const std::string& SaveID() const { return _uniqueId; }
    std::string ToString() const { return Name() + " [" + SaveID() + "]"; }

    // False for the stand-in of a definition that this version no longer has.
    bool IsValid() const { return _isValid; }
    void Invalidate(std::string id)
    {
        _uniqueId = std::move(id);
        _isValid = false;
    }

private:
    std::string _uniqueId;
    bool _isValid = true;
};
using SavedDefinition = ASavedDefinition;

// Lists the definitions of one kind, and writes and reads them as their save ids while it is registered in
// GlobalData. If its own list is empty, it takes all definitions in content. An id without a definition gives
// a stand-in that keeps the id, so that it is saved again.
template <class T>
class ADefinitionsTranslator : public ADefinitionsProvider<T>
{
public:
    static void Describe(TypeBuilder<ADefinitionsTranslator>& type)
    {
        type.template Base<ADefinitionsProvider<T>>().Field("ThrowTranslationError",
                                                            &ADefinitionsTranslator::_throwTranslationError);
    }

    void OnRegisteredInGlobalData() override
    {
        if (this->_definitions.empty())
            this->_definitions = Assets::All<T>();
        JsonDataStorageUtils::GetJsonSerializer().AddConverter(GetConverter(), true);
    }
    void OnUnregisteredFromGlobalData() override
    {
        JsonDataStorageUtils::GetJsonSerializer().RemoveConverter(*GetConverter());
    }

    Ref<JsonConverter> GetConverter()
    {
        if (!_converter)
            _converter = Make<Converter>(*this).Get();
        return _converter;
    }

    bool TryGetDefinition(const std::string& id, Ref<T>& definition) const
    {
        definition = FindIn(this->Definitions(), id);
        return definition;
    }
    Ref<T> GetDefinition(const std::string& id);

protected:
    // If T is abstract, the subclass must return an object of a concrete class derived from T.
    virtual Ref<T> CreateInvalidatedDefinition()
    {
        if constexpr (std::is_abstract_v<T>)
            throw NotImplemented();
        else
            return Make<T>();
    }

private:
    class Converter : public JsonConverter
    {
    public:
        explicit Converter(ADefinitionsTranslator& translator) : _translator(&translator) {}

        bool CanConvert(const Type& declared) const override { return declared.Is(Type::Of<T>()); }
        void Write(Tracked* value, const Type&, JsonWriter& writer) override
        {
            auto* definition = dynamic_cast<T*>(value);
            if (definition && !definition->SaveID().empty())
                return writer.Value(definition->SaveID());
            if (definition)
                log::Error(
                    "[DefinitionsConverter] Definition '{}' has null or empty SaveID - will not be saved!",
                    definition->GetType().Name());
            writer.Value(nullptr);
        }
        Ref<Tracked> Read(const Json& json, const Type&, Tracked*) override
        {
            if (json.IsNull())
                return nullptr;
            return Ref<Tracked>(_translator->GetDefinition(json.As<std::string>()).Get());
        }

    private:
        Weak<ADefinitionsTranslator> _translator;
    };

    static Ref<T> FindIn(const std::vector<Ref<T>>& definitions, const std::string& id)
    {
        for (const Ref<T>& definition : definitions)
            if (definition && definition->SaveID() == id)
                return definition;
        return nullptr;
    }

    bool _throwTranslationError = false;
    std::vector<Ref<T>> _invalidatedDefinitions;
    Ref<JsonConverter> _converter;
};

template <class T>
Ref<T> ADefinitionsTranslator<T>::GetDefinition(const std::string& id)
{
    if (Ref<T> definition = FindIn(this->Definitions(), id))
        return definition;
    std::string notFound =
        "[" + this->GetType().Name() + "] GetDefinition - definition with id '" + id + "' not found";
    if (_throwTranslationError)
    {
        log::Error("{}!", notFound);
        throw Error(notFound + "!");
    }
    if (Ref<T> standIn = FindIn(_invalidatedDefinitions, id))
        return standIn;
    log::Error("{}. - Creating Invalidated instance", notFound);
    Ref<T> standIn = CreateInvalidatedDefinition();
    standIn->Invalidate(id);
    _invalidatedDefinitions.push_back(standIn);
    return standIn;
}

} // namespace velk
