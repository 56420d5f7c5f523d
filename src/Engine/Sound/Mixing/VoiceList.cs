namespace Engine;

/// <summary>Everything to be heard during one tick. When it is full, the least important sound gives way.</summary>
internal sealed class VoiceList
{
    public const int CAPACITY = 64;

    private readonly VoiceOrder[] _orders = new VoiceOrder[CAPACITY];
    private int _count;

    public ReadOnlySpan<VoiceOrder> Orders => _orders.AsSpan(0, _count);

    public void Clear()
    {
        Array.Clear(_orders, 0, _count);
        _count = 0;
    }

    public void Add(in VoiceOrder order)
    {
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
