using Content.Ways;

namespace Content;

/// <summary>The soap bubble that waits on the beach for whoever wants to dream.</summary>
internal static class HarbourBubble
{
    public const float X = 825;

    public static void AddBubble(this Stage room) =>
        room.AddBubbleRide(Harbour.Definition, Hub.Definition, Hub.WAY_OUT + 380, X, 656);
}
