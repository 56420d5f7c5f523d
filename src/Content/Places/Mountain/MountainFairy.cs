using Content.Fairies;

namespace Content;

/// <summary>The fairy of the mountain, and the girl who has another one for a companion.</summary>
internal static class MountainFairy
{
    public static void AddFairy(this Stage room)
    {
        room.Fairy(1090, 330);
        room.HeroWithFairy(1700, 690);
    }
}
