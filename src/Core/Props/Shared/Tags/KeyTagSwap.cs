using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Turns things into things of another kind, by changing their tags (<see cref="DataHolderKeyTag"/>). Its methods are there to be wired to
/// events.
/// </summary>
[Saved]
public class KeyTagSwap : Behaviour
{
    public KeyTag? swapKeyTag; // the new kind
    public KeyTag? defaultKeyTag; // the kind that is replaced

    /// <summary>
    /// Replaces the first tag of a thing by the new one. A thing without tags gets it as well. Of several components with tags, only the
    /// last is changed.
    /// </summary>
    public void SwapKeyTag(Transform item) =>
        item.GetComponents<DataHolderKeyTag>().LastOrDefault()?.SetValue(swapKeyTag!, index: 0, add: true);

    /// <summary>Replaces the default tag by the new one, in each component of the thing that has it.</summary>
    public void SwapKeyTagByDefaultKeyTag(Transform item)
    {
        if (defaultKeyTag == null) return;
        foreach (DataHolderKeyTag holder in item.GetComponents<DataHolderKeyTag>())
        {
            int index = holder.values?.FindIndex(tag => tag == defaultKeyTag) ?? -1;
            if (index >= 0) holder.SetValue(swapKeyTag!, index, add: false);
        }
    }
}
