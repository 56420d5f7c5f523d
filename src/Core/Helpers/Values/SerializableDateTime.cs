namespace Framework.Utility;

/// <summary>A date with a time, or none, which can be written to JSON and read from it.</summary>
public class SerializableDateTime
{
    [Saved] private long _binaryRepresentation; // as of DateTime.ToBinary; 0 for none

    public SerializableDateTime() { }

    public SerializableDateTime(DateTime dateTime) => Value = dateTime;

    public DateTime? Value
    {
        get => _binaryRepresentation == 0 ? null : DateTime.FromBinary(_binaryRepresentation);
        set => _binaryRepresentation = value?.ToBinary() ?? 0;
    }
}
