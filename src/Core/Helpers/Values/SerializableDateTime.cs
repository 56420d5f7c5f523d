namespace Framework.Utility;

/// <summary>A date and time, or none, in a form that JSON keeps.</summary>
public class SerializableDateTime
{
    [Saved] private long _binaryRepresentation;

    public SerializableDateTime() { }

    public SerializableDateTime(DateTime dateTime) => Value = dateTime;

    public DateTime? Value
    {
        get => _binaryRepresentation == 0 ? null : DateTime.FromBinary(_binaryRepresentation);
        set => _binaryRepresentation = value?.ToBinary() ?? 0;
    }
}
