using Content.Vehicles;
using static Content.Pictures.Mountain;

namespace Content;

/// <summary>The yellow helicopter that goes round the peaks.</summary>
internal static class MountainHelicopter
{
    public static void AddMountainHelicopter(this Stage room)
    {
        room.AddSmallHelicopter(2610, 690).Person(MountainPeople.Pilot);
        room.Stand("Helicopter steps", 2566, 726).Layers(HelicopterSteps).Answers(Sounds.Tap.Wood);
    }
}
