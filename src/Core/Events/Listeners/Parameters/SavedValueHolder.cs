namespace Framework.Utility;

/// <summary>Writes and reads an argument with which an event calls a method: see <see cref="FrameworkEventListener"/>.</summary>
internal interface ISavedParameter
{
    void Serialize(SerializationTree tree);

    /// <param name="end">Where the record of the argument ends in the file.</param>
    void Deserialize(DeserializationTree tree, int end);
}

/// <summary>
/// Holds an argument with which an event calls a method, and which is saved with that event: its value, its provider if there is one, and
/// its place among the method's parameters. Subclasses write and read the value.
/// </summary>
/// <param name="valueId">The identifier of the value in the file.</param>
public abstract class SavedValueHolder<T>(int valueId) : ParameterGenericBase<T>, ISavedParameter
{
    // The identifiers of fields in the file. They must never change.
    private protected const int TYPE_ID = 117274017; // the value of TypeValueHolder and EnumValueHolder, which is a type's identifier
    private const int PROVIDER = -855599805;
    private const int INDEX = -1032884541;

    void ISavedParameter.Serialize(SerializationTree tree)
    {
        (this as ISaveCallbacks)?.BeforeSave(); // some subclasses compute what is saved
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
            else if (id == PROVIDER) valueProvider = tree.DeserializeObject<DynamicEventParameter>(DeserializeLoadFlags.DependencyLoad);
            else ReadOther(tree, id);
        }
        (this as ISaveCallbacks)?.AfterLoad();
    }

    /// <summary>Writes the value.</summary>
    /// <param name="id">The identifier of the value, which comes before it in the file.</param>
    private protected abstract void Write(SerializationTree tree, int id);

    /// <summary>Reads the value.</summary>
    private protected abstract void Read(DeserializationTree tree);

    /// <summary>Reads a field that only a subclass has written. One that nobody knows is skipped.</summary>
    private protected virtual void ReadOther(DeserializationTree tree, int id) => tree.reader.IgnoreField();
}
