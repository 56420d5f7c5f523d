namespace Framework.Utility;

// Which slots get a value of the event, and not their constant. The save format has this as pairs of bytes in "remap": the number of a
// slot, and the index of the event's value.
public partial class FrameworkEventListener
{
    private const int PAIR_LENGTH = 2;

    /// <summary>Makes a slot get one of the event's values.</summary>
    /// <param name="argumentIndex">The index of that value.</param>
    public void SetRemap(byte slot, byte argumentIndex)
    {
        int pair = FindPair(slot);
        if (pair >= 0) remap![pair + 1] = argumentIndex;
        else remap = [.. remap ?? [], slot, argumentIndex];
    }

    /// <summary>Makes a slot use its constant again.</summary>
    public void RemoveRemap(byte slot)
    {
        int pair = FindPair(slot);
        if (pair >= 0) remap = [.. remap![..pair], .. remap[(pair + PAIR_LENGTH)..]];
    }

    /// <summary>Returns the index of the event's value that a slot gets, or -1 if it uses its constant.</summary>
    public int TryGetDynamicParameterIndex(byte slot)
    {
        int pair = FindPair(slot);
        return pair >= 0 ? remap![pair + 1] : -1;
    }

    /// <summary>Returns the value of the event that a slot gets, or null if the slot uses its constant.</summary>
    /// <param name="arguments">All values of the event.</param>
    public object? TryGetDynamicParameter(byte slot, object?[] arguments) =>
        arguments.ElementAtOrDefault(TryGetDynamicParameterIndex(slot));

    /// <summary>Returns where the pair of a slot begins in <see cref="remap"/>, or -1 if there is none.</summary>
    private int FindPair(byte slot)
    {
        for (int pair = 0; pair + 1 < remap?.Length; pair += PAIR_LENGTH)
        {
            if (remap[pair] == slot) return pair;
        }
        return -1;
    }
}
