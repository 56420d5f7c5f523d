using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>A double door, behind which the castle is seen. It opens by itself for whoever comes near.</summary>
public static class StableDoors
{
    private const float FRAME = 0.08f; // seconds

    public static void AddStableDoor(this Backdrop scenery, float x, float y)
    {
        Piece door = scenery.Thing("Stable door", x, y).Layers(DoorView);
        door.ShowsAllNight(DoorViewNight);
        Piece[] leaves = [.. ((Picture[])[Door1, Door2, Door3, Door4]).Select(leaf => door.Put(leaf))];
        foreach (Piece leaf in leaves[1..]) leaf.Hidden();
        door.Put(DoorFrame);

        CorvelleThreeHorseDoor sensor = door.Thing("Threshold", 0, 40).Add<CorvelleThreeHorseDoor>();
        sensor.animator = door.Add<ActionGameObjectAnimator>();
        (sensor.animator.gameObjects, sensor.animator.changeInterval) = ([.. leaves.Select(leaf => leaf.GameObject)], FRAME);
        door.When(sensor.animator.animationExecute).Sounds(Sounds.Door.Gate);
        door.When(sensor.animator.animationRevert).Sounds(Sounds.Door.Gate);
    }
}
