using System.Diagnostics.CodeAnalysis;

namespace Framework.Utility;

/// <summary>A reference to a type of the program that survives saving.</summary>
[Saved]
public class SerializableType
{
    [Saved] private long _typeId;

    private Type? _serializedType;

    /// <summary>None if no type is set, or if the program has no type with the saved id.</summary>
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

    /// <summary>Whether a type may be chosen here.</summary>
    public virtual bool FilterType(Type type) => true;
}
