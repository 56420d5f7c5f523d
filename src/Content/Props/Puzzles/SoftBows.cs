using static Content.Pictures.PuzzleIsland;

namespace Content.Puzzles;

/// <summary>A large bow that shoots soft toys into the air, for example at <see cref="CatchingMonkeys"/>.</summary>
public static class SoftBows
{
    private const float GRIP_Y = -200; // pixels: where the bow is held by its stand, and turns
    private const float PULL_AT_REST = 44; // pixels from the grip to the pouch
    private const float FULL_PULL = 148; // pixels: must stay below CorvelleSecondProjectile.MaxBowDragDistance, which is 150
    private const float AIMING_ANGLE = 40; // degrees to either side of straight up
    private const float FORCE = 9; // the impulse of a full pull, at which a toy flies nearly to the upper edge of the place

    // The row of dots that shows the direction of a shot.
    private const int DOTS = 7;
    private const float DOTS_LENGTH = 3.4f; // units, at a full pull

    /// <summary>Adds the bow by the foot of its stand.</summary>
    /// <returns>The pouch, which takes everything that fits into a bag.</returns>
    public static Holder AddSoftBow(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture("Bow stand", x, y, shadowRadius: 46).Layers(BowStand).WobblesWhenPressed(Sounds.Tap.Wood);

        // After each shot, the handle goes back to the pivot of the bow. So the pivot isn't at the grip, but where the pouch is at rest.
        Piece bow = stand.AddGroup("Bow", 0, GRIP_Y + PULL_AT_REST);

        Piece dots = bow.AddDots();
        Piece turning = bow.AddGroup("Turning", 0, -PULL_AT_REST); // its pivot is at the grip
        turning.AddGroup("Back", 0, 100); // must be the first part: CorvelleSecondProjectile shoots away from it
        Piece limbs = turning.Put(Pictures.PuzzleIsland.Bow);
        Piece leftString = turning.Put(BowString, -134, 46);
        Piece rightString = turning.Put(BowString, 134, 46);
        Piece pouch = turning.AddGroup("Pouch", 0, PULL_AT_REST).Layers(BowPouchBack);
        Holder inside = new Holder(pouch.AddGroup("Place", 0, -20), Board.Box(0, 0, width: 170, height: 170), SocketTagValues.CONTAINER_BAG)
            .DropsOldestWhenFull().ReceivesWithSound(Sounds.Tap.Cushion);
        pouch.Put(BowPouchFront);

        Piece handle = bow.AddHandle(turning);
        turning.StretchesString(handle, pouch, leftString, rightString);
        CorvelleSecondProjectile shooting = bow.AddShooting(turning, handle, inside, dots);

        // A toy that is put into the pouch gets ready for a shot, a pull on the handle aims, and letting go of it shoots.
        inside.Received.Does(shooting.SocketReciveProjectile);
        handle.Pressed().Sounds(Sounds.Riddle.BowDrawn);
        handle.When(handle.Clickable.pointerHold).Does(shooting.LookRotation);
        handle.Released().Does(shooting.ReleaseDrag).Wobbles(limbs).Sounds(Sounds.Riddle.BowShoots);
        return inside;
    }

    /// <summary>Adds a soft toy, which bounces.</summary>
    public static Toy AddSoftThing(this ToyHolder holder, Picture picture, float x = 0, float y = 0) =>
        holder.AddToy(picture, Stuff.Plush, x, y).Bouncy();

    /// <summary>Adds the dots, the last of which has a picture of its own.</summary>
    private static Piece AddDots(this Piece bow)
    {
        Piece dots = bow.AddGroup("Aim", 0, -PULL_AT_REST).IgnoredByFingers();
        for (int i = 1; i < DOTS; i++) dots.Put(AimDot1);
        dots.Put(AimDot2);
        return dots;
    }

    /// <summary>Adds what a finger pulls to draw the bow. The pouch follows it.</summary>
    /// <param name="turning">The part of the bow that turns, around which the handle moves in a circle.</param>
    private static Piece AddHandle(this Piece bow, Piece turning)
    {
        Piece handle = bow.AddGroup("Handle").TouchDisc(width: 136).KeepsRoomFromSliding();
        ObjectDrag pull = handle.Add<ObjectDrag>();
        pull.click = handle.Clickable;
        pull.ClampSetup = ObjectDrag.ClmapTypes.Circle;
        pull.Anchor = turning.Transform;
        pull.RotationClampDistance = Board.Units(FULL_PULL);
        return handle;
    }

    /// <summary>Makes the pouch and both halves of the string follow the handle.</summary>
    private static void StretchesString(this Piece turning, Piece handle, Piece pouch, Piece leftString, Piece rightString)
    {
        Bowstring bowstring = turning.Add<Bowstring>();
        bowstring.handle = handle.Transform;
        bowstring.pouch = pouch.Transform;
        bowstring.left = leftString.Transform;
        bowstring.right = rightString.Transform;
        bowstring.rest = Board.Units(PULL_AT_REST);
        bowstring.furthest = Board.Units(FULL_PULL);
    }

    /// <summary>Adds the component that aims and shoots.</summary>
    /// <param name="turning">The part of the bow that turns towards the target.</param>
    private static CorvelleSecondProjectile AddShooting(this Piece bow, Piece turning, Piece handle, Holder inside, Piece dots)
    {
        CorvelleSecondProjectile shooting = bow.Add<CorvelleSecondProjectile>();
        shooting.dragPoint = handle.Transform;
        shooting.SocketTransform = inside.Transform;
        shooting.shootDir = turning.Transform;
        shooting.horizontalOrientation = false;
        shooting.rotationMin = -AIMING_ANGLE;
        shooting.rotationMax = AIMING_ANGLE;
        shooting.projectileRotationAngle = 0; // the pouch hangs upright
        shooting.projectileOffsetPosition = default; // the toy lies in the middle of the pouch
        shooting.ProjectileForce = FORCE;

        shooting.showAimDirection = true;
        shooting.UIDirectionHolder = dots.Transform;
        shooting.shootDirectionIcons = [.. dots.Parts.Select(dot => dot.GameObject)];
        shooting.shootDirectionIconsDistance = DOTS_LENGTH;
        return shooting;
    }
}
