using Content.Beauty;

namespace Content;

/// <summary>The tingling fence, and what it makes of people.</summary>
internal static class MountainFence
{
    // The lever is up to the child.
    public static void AddFence(this Stage room) => room.AddElectricFence(240, 664, isLive: false).Person(MountainPeople.Curious, -60);
}
