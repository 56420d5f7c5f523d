namespace Framework.Core;

/// <summary>
/// A daily gift that is a skin: a new look for some furniture in its room. The camera moves to this object when the gift is given, so it
/// stands at that furniture.
/// </summary>
[Saved]
public class DailyGiftSkin : DailyGiftBase
{
    public SkinTag skinTag = null!; // which skin
}
