namespace Framework.Core;

/// <summary>A gift that is a new look for something in its room. The camera travels to where this stands.</summary>
[Saved]
public class DailyGiftSkin : DailyGiftBase
{
    public SkinTag skinTag = null!;
}
