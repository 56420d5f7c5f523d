using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>A double door. It opens by itself for whoever comes near.</summary>
public static class StableDoors
{
    private const float FRAME = 0.08f; // seconds

    public static void AddStableDoor(this Backdrop scenery, float x, float y)
    {
        Piece door = scenery.Thing("Stable door", x, y).AtDepth(y); // before what is seen through it
        ActionGameObjectAnimator swing = door.Film(FRAME, door.PutEach(Door1, Door2, Door3, Door4));
        door.When(swing.animationExecute).Sounds(Sounds.Door.Gate);
        door.When(swing.animationRevert).Sounds(Sounds.Door.Gate);
        door.Put(DoorFrame);
        door.Thing("Threshold", 0, 40).Add<CorvelleThreeHorseDoor>().animator = swing;
    }
}
