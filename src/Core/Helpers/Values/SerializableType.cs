using System.Diagnostics.CodeAnalysis;

namespace Framework.Utility;

/// <summary>A reference to a type of the program that can be saved.</summary>
[Saved]
public class SerializableType
{
    [Saved] private long _typeId; // 0 for none

    private Type? _serializedType; // found by the identifier when it is first needed

    /// <summary>The type. It is null if none is set, or if the program no longer has the type that was saved.</summary>
    public Type? SerializedType
    {
        get => _serializedType ??= _typeId == 0 ? null : TypeExtensions.GetTypeFromID(_typeId);
        set
        {
            _serializedType = value;
            _typeId = value?.GetTypeID() ?? 0;
        }
    }

    public static implicit operator Type?(SerializableType? reference) => reference?.SerializedType;

    [return: NotNullIfNotNull(nameof(type))]
    public static implicit operator SerializableType?(Type? type) => type is null ? null : new() { SerializedType = type };

    /// <summary>Returns whether a tool for content may offer a type for this reference.</summary>
    public virtual bool FilterType(Type type) => true;
}
