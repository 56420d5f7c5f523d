namespace Quorrel;

/// <summary>
/// Makes <see cref="RectOffset"/> one of the registered types. This is only kept for compatibility: no save contains one, because only
/// objects that derive from <see cref="Object"/> get a record.
/// </summary>
[SerializerClass(nameof(Initialize))]
public static class RectOffsetSerializer
{
    public static void Initialize() => EngineRecord.Register<RectOffset>(Serialize, Deserialize);

    /// <summary>Never called, because there is no such record.</summary>
    public static void Serialize(Object obj, SerializationTree tree) => throw new NotSupportedException();

    /// <inheritdoc cref="Serialize"/>
    public static void Deserialize(Object obj, DeserializationTree tree, int endPosition) => throw new NotSupportedException();
}
