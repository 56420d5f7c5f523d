using Framework.Extensions;

namespace Framework.Custom;

/// <summary>For wiring that makes a thing one of another kind: swaps the tags that it holds.</summary>
[Saved]
public class KeyTagSwap : Behaviour
{
    public KeyTag? swapKeyTag;
    public KeyTag? defaultKeyTag;

    /// <summary>Writes the new tag first in the last of the thing's holders.</summary>
    public void SwapKeyTag(Transform item) =>
        item.GetComponents<DataHolderKeyTag>().LastOrDefault()?.SetValue(swapKeyTag!, 0, add: true);

    /// <summary>Puts the new tag in the place of the default one, once in each of the thing's holders.</summary>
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
