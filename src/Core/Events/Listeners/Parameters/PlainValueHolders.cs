/*
 * Gives the generic holders a concrete type for each plain argument, with the matching field
 * format where the argument is saved. On saving, SavedValueHolder calls Write with the holder's
 * valueId and then adds the provider and the index. On loading, it reads an identifier first and
 * calls Read if that equals valueId, so Read starts right at the value. FrameworkEventListener
 * makes the saved holders through new(), so they need a constructor without parameters.
 */
namespace Framework.Utility;

// Each of these classes holds a value with which an event calls a method: see FrameworkEventListener. They differ only in how they write
// and read their value. The number in each first line identifies the value in a file, and must never change.

public class BoolValueHolder() : SavedValueHolder<bool>(valueId: -1719879922)
{
    private protected override void Write(SerializationTree tree, int id) => tree.writer.WriteBoolField(id, value);

    private protected override void Read(DeserializationTree tree) => value = tree.reader.ReadBoolField();
}

/// <summary>
/// A byte needs its own holder, because the listener's list matches types by IsAssignableFrom, and
/// int does not accept byte there.
/// </summary>
public class ByteValueHolder() : SavedValueHolder<byte>(valueId: -991072286)
{
    private protected override void Write(SerializationTree tree, int id) => tree.writer.WriteByteField(id, value);

    private protected override void Read(DeserializationTree tree) => value = tree.reader.ReadByteField();
}

public class FloatValueHolder() : SavedValueHolder<float>(valueId: 1534018722)
{
    private protected override void Write(SerializationTree tree, int id) => tree.writer.WriteFloatField(id, value);

    private protected override void Read(DeserializationTree tree) => value = tree.reader.ReadFloatField();
}

public class IntValueHolder() : SavedValueHolder<int>(valueId: -652334348)
{
    private protected override void Write(SerializationTree tree, int id) => tree.writer.WriteIntField(id, value);

    /// <summary>
    /// If a record has no field with this identifier, this is not called and the value stays 0.
    /// </summary>
    private protected override void Read(DeserializationTree tree) => value = tree.reader.ReadIntField();
}

/// <summary>
/// Text is a reference type, so GetValue returns it without the kept box, and null stays null.
/// </summary>
public class StringValueHolder() : SavedValueHolder<string>(valueId: 1544298603)
{
    private protected override void Write(SerializationTree tree, int id) => tree.writer.WriteStringField(id, value);

    private protected override void Read(DeserializationTree tree) => value = tree.reader.ReadStringField();
}

public class Vector2ValueHolder() : SavedValueHolder<Vector2>(valueId: -1446800843)
{
    /// <summary>
    /// Changes the constant itself, so the sum is also what gets saved. With (1, 2), adding (3, 0)
    /// gives (4, 2), and the next GetValue that uses the constant boxes it anew. While a fitting
    /// provider is set, GetValue returns the provider's object instead.
    /// </summary>
    public void Add(Vector2 v) => value += v;

    public void Substract(Vector2 v) => value -= v;

    private protected override void Write(SerializationTree tree, int id) => tree.writer.WriteVector2Field(id, value);

    private protected override void Read(DeserializationTree tree) => value = tree.reader.ReadVector2Field();
}

public class Vector3ValueHolder() : SavedValueHolder<Vector3>(valueId: -1446800842)
{
    private protected override void Write(SerializationTree tree, int id) => tree.writer.WriteVector3Field(id, value);

    private protected override void Read(DeserializationTree tree) => value = tree.reader.ReadVector3Field();
}

public class Vector4ValueHolder() : SavedValueHolder<Vector4>(valueId: -1446800841)
{
    private protected override void Write(SerializationTree tree, int id) => tree.writer.WriteVector4Field(id, value);

    private protected override void Read(DeserializationTree tree) => value = tree.reader.ReadVector4Field();
}

public class ColorValueHolder() : SavedValueHolder<Color>(valueId: -657851447)
{
    private protected override void Write(SerializationTree tree, int id) => tree.writer.WriteColorField(id, value);

    private protected override void Read(DeserializationTree tree) => value = tree.reader.ReadColorField();
}

// Arguments of these types cannot be saved: a FrameworkEventListener has no arrays for them.

public class CharValueHolder : ParameterGenericBase<char>;

/// <summary>
/// GetInstantiator returns null for double, since float does not accept it, and AddParameterToArray
/// ignores this holder.
/// </summary>
public class DoubleValueHolder : ParameterGenericBase<double>;

public class LongValueHolder : ParameterGenericBase<long>;

public class SByteValueHolder : ParameterGenericBase<sbyte>;

/// <summary>
/// SetValue unboxes to exactly this type: a boxed int 5 throws an InvalidCastException, while a
/// boxed short 5 works.
/// </summary>
public class ShortValueHolder : ParameterGenericBase<short>;

public class UShortValueHolder : ParameterGenericBase<ushort>;

public class UIntValueHolder : ParameterGenericBase<uint>;

public class ULongValueHolder : ParameterGenericBase<ulong>;

public class QuaternionValueHolder : ParameterGenericBase<Quaternion>;
