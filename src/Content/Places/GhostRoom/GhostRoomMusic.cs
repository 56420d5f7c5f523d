using Content.Pirates;
using static Content.Pictures.GhostRoom;

namespace Content;

/// <summary>A piano that plays by itself, and a skeleton that dances to it.</summary>
internal static class GhostRoomMusic
{
    public static void AddHauntedMusic(this Stage room)
    {
        Switch dancing = room.AddDancingSkeleton(2620, 666);
        room.AddHauntedPiano(2050, 606).AlsoSwitches(dancing);
    }

    /// <summary>Adds a skeleton that a touch makes dance and stand still.</summary>
    /// <returns>The switch that is on while it dances.</returns>
    private static Switch AddDancingSkeleton(this Stage room, float x, float y)
    {
        const float STEP_SECONDS = 0.34f; // a beat of the piano's waltz

        Piece skeleton = room.AddFurniture("Skeleton", x, y, shadowRadius: 46);
        Piece still = skeleton.Put(SkeletonStill);
        Piece steps = skeleton.Put(Skeleton1);
        Switch dancing = skeleton.AddSwitch().Hides(still).Shows(steps)
            .Animates(steps, STEP_SECONDS, Skeleton1, Skeleton2, Skeleton3, Skeleton2, Skeleton1, Skeleton4, Skeleton5, Skeleton4);
        skeleton.TouchArea(0, -145, width: 120, height: 280).Pressed().Flips(dancing).Sounds(Sounds.Ghost.Bones).Wobbles();
        skeleton.AddMouth(0, -170, width: 120, height: 110).WithoutPreview().HeldOver.Wobbles(skeleton);
        return dancing;
    }
}
