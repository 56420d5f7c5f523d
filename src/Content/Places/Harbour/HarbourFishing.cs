using Content.Water;

namespace Content;

/// <summary>The boats, and all that one needs to catch a fish.</summary>
internal static class HarbourFishing
{
    public static void AddFishing(this Stage room, Sea sea)
    {
        room.FishIn(sea.School);
    }
}
