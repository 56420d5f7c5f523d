namespace Framework.Utility;

/// <summary>A holder that a listener can write into its record and read back.</summary>
internal interface ISavedParameter
{
    void Serialize(SerializationTree tree);

    void Deserialize(DeserializationTree tree, int end);
}

/// <summary>The record that all stored holders share: the value's fields, then the provider and the slot.</summary>
public abstract class SavedValueHolder<T>(int valueId) : ParameterGenericBase<T>, ISavedParameter
{
    /// <summary>The field of the holders that store a type by its id.</summary>
    private protected const int TYPE_ID = 117274017;

    private const int PROVIDER = -855599805;
    private const int INDEX = -1032884541;

    void ISavedParameter.Serialize(SerializationTree tree)
    {
        (this as ISaveCallbacks)?.BeforeSave();
        Write(tree, valueId);
        if (valueProvider is not null) tree.SerializeObject(PROVIDER, valueProvider);
        tree.writer.WriteByteField(INDEX, index);
    }

    void ISavedParameter.Deserialize(DeserializationTree tree, int end)
    {
        while (tree.reader.InObject(end))
        {
            int id = tree.reader.ReadInt();
            if (id == valueId) Read(tree);
            else if (id == INDEX) index = tree.reader.ReadByteField();
            else if (id == PROVIDER)
                valueProvider = tree.DeserializeObject<DynamicEventParameter>(DeserializeLoadFlags.DependencyLoad);
            else ReadOther(tree, id);
        }
        (this as ISaveCallbacks)?.AfterLoad();
    }

    private protected abstract void Write(SerializationTree tree, int id);

    private protected abstract void Read(DeserializationTree tree);

    private protected virtual void ReadOther(DeserializationTree tree, int id) => tree.reader.IgnoreField();
}
