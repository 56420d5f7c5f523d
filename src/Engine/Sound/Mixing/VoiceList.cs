namespace Engine;

/// <summary>
/// All sounds that are to be heard during one tick, as the game hands them to the mixer. If there are too many, the least important ones
/// are left out. Copies of a sound that begin in the same tick count as one, as loud as the loudest of them. Otherwise a dozen cups that
/// are hung up at once would add up to a bang.
/// </summary>
internal sealed class VoiceList
{
    public const int CAPACITY = 64;

    private readonly VoiceRequest[] _requests = new VoiceRequest[CAPACITY];
    private int _count;

    public ReadOnlySpan<VoiceRequest> Requests => _requests.AsSpan(0, _count);

    public void Clear()
    {
        Array.Clear(_requests, 0, _count);
        _count = 0;
    }

    public void Add(in VoiceRequest request)
    {
        if (TryMergeWithCopy(request)) return;

        if (_count < CAPACITY)
        {
            _requests[_count] = request;
            _count++;
            return;
        }

        ref VoiceRequest leastImportant = ref FindLeastImportant();
        if (request.IsMoreImportantThan(leastImportant)) leastImportant = request;
    }

    private bool TryMergeWithCopy(in VoiceRequest request)
    {
        foreach (ref VoiceRequest other in _requests.AsSpan(0, _count))
        {
            if (!other.IsCopyOf(request)) continue;
            other = other with
            {
                Gain = Vector2.Max(other.Gain, request.Gain),
                Priority = Math.Min(other.Priority, request.Priority),
            };
            return true;
        }
        return false;
    }

    private ref VoiceRequest FindLeastImportant()
    {
        int least = 0;
        for (int i = 1; i < _count; i++)
        {
            if (_requests[least].IsMoreImportantThan(_requests[i])) least = i;
        }
        return ref _requests[least];
    }
}
