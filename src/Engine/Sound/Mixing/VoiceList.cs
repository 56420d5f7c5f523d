namespace Engine;

/// <summary>
/// Everything to be heard during one tick. When it is full, the least important sound gives way. Copies that coincide are one
/// sound, as loud as the loudest of them: a dozen cups that are hung up in one tick would add up to a bang.
/// </summary>
internal sealed class VoiceList
{
    public const int CAPACITY = 64;

    private readonly VoiceRequest[] _orders = new VoiceRequest[CAPACITY];
    private int _count;

    public ReadOnlySpan<VoiceRequest> Requests => _orders.AsSpan(0, _count);

    public void Clear()
    {
        Array.Clear(_orders, 0, _count);
        _count = 0;
    }

    public void Add(in VoiceRequest order)
    {
        foreach (ref VoiceRequest other in _orders.AsSpan(0, _count))
        {
            if (!other.CoincidesWith(order)) continue;
            other = other with { Gain = Vector2.Max(other.Gain, order.Gain), Priority = Math.Min(other.Priority, order.Priority) };
            return;
        }

        if (_count < CAPACITY)
        {
            _orders[_count++] = order;
            return;
        }

        var least = 0;
        for (var i = 1; i < CAPACITY; i++)
        {
            if (_orders[least].Outranks(_orders[i])) least = i;
        }
        if (order.Outranks(_orders[least])) _orders[least] = order;
    }
}
