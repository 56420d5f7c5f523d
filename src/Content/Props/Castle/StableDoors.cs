using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>A double door, which opens by itself for people and horses that come near.</summary>
public static class StableDoors
{
    private const float FRAME_SECONDS = 0.08f;

    public static void AddStableDoor(this Backdrop scenery, float x, float y)
    {
        Piece door = scenery.AddGroup("Stable door", x, y).DrawnAsIfAtY(y); // in front of the view through the doorway
        ActionGameObjectAnimator swing = door.AddPartAnimation(FRAME_SECONDS, door.PutEach(Door1, Door2, Door3, Door4));
        door.When(swing.animationExecute).Sounds(Sounds.Door.Gate);
        door.When(swing.animationRevert).Sounds(Sounds.Door.Gate);
        door.Put(DoorFrame);
        door.AddGroup("Threshold", 0, 40).Add<CorvelleThreeHorseDoor>().animator = swing;
    }
}
