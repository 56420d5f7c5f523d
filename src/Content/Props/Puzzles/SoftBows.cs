using static Content.Pictures.PuzzleIsland;

namespace Content.Puzzles;

/// <summary>A large bow that shoots soft toys into the air, and monkeys who are happy to be hit.</summary>
public static class SoftBows
{
    private const float GRIP_Y = -200; // pixels: where the bow is held by its stand, and turns
    private const float PULL_AT_REST = 44; // pixels from the grip to the pouch
    private const float FULL_PULL = 148; // pixels from the grip to the pouch
    private const float AIMING_ANGLE = 40; // degrees to either side of straight up
    private const float FORCE = 9; // at a full pull, a toy flies nearly to the upper edge of the place
    private const int DOTS = 7;

    private static readonly Puff _hit =
        new("Caught",
            new(CatchPuff)
            {
                Count = 1,
                Size = 1.1f,
                Speed = 0.2f,
                Seconds = 0.6f,
                SpreadDegrees = 10,
                SpinDegreesPerSecond = 90,
                SortingOrder = 10,
            });

    /// <summary>Adds the bow by the foot of its stand.</summary>
    /// <returns>The pouch, which takes everything that fits into a bag.</returns>
    public static Holder AddSoftBow(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture("Bow stand", x, y, shadowRadius: 46).Layers(BowStand).WobblesWhenPressed(Sounds.Tap.Wood);
        Piece bow = stand.AddGroup("Bow", 0, GRIP_Y + PULL_AT_REST); // its pivot is where the pouch is at rest

        Piece dots = bow.AddGroup("Aim", 0, -PULL_AT_REST).IgnoredByFingers();
        GameObject[] row = [.. Enumerable.Range(0, DOTS).Select(i => dots.Put(i == DOTS - 1 ? AimDot2 : AimDot1).GameObject)];

        Piece turning = bow.AddGroup("Turning", 0, -PULL_AT_REST);
        turning.AddGroup("Back", 0, 100); // its direction from the grip is opposite to that of the shot
        Piece limbs = turning.Put(Pictures.PuzzleIsland.Bow);
        Piece leftString = turning.Put(BowString, -134, 46);
        Piece rightString = turning.Put(BowString, 134, 46);
        Piece pouch = turning.AddGroup("Pouch", 0, PULL_AT_REST).Layers(BowPouchBack);
        Holder inside = new Holder(pouch.AddGroup("Place", 0, -20), Board.Box(0, 0, width: 170, height: 170), SocketTagValues.CONTAINER_BAG)
            .DropsOldestWhenFull().ReceivesWithSound(Sounds.Tap.Cushion);
        pouch.Put(BowPouchFront);

        Piece handle = bow.AddHandle(turning);
        Bowstring bowstring = turning.Add<Bowstring>(); // moves the pouch and both halves of the string with the handle
        bowstring.handle = handle.Transform;
        bowstring.pouch = pouch.Transform;
        bowstring.left = leftString.Transform;
        bowstring.right = rightString.Transform;
        bowstring.rest = Board.Units(PULL_AT_REST);
        bowstring.furthest = Board.Units(FULL_PULL);

        CorvelleSecondProjectile shooting = bow.AddShooting();
        shooting.dragPoint = handle.Transform;
        shooting.SocketTransform = inside.Transform;
        shooting.UIDirectionHolder = dots.Transform;
        shooting.shootDirectionIcons = row;
        shooting.shootDir = turning.Transform;

        inside.Received.Does(shooting.SocketReciveProjectile);
        handle.Pressed().Sounds(Sounds.Riddle.BowDrawn);
        handle.When(handle.Clickable.pointerHold).Does(shooting.LookRotation);
        handle.Released().Does(shooting.ReleaseDrag).Wobbles(limbs).Sounds(Sounds.Riddle.BowShoots);
        return inside;
    }

    /// <summary>Adds a monkey on a post. What lands on its head stays there until somebody takes it.</summary>
    public static void AddCatchingMonkey(this Stage room, float x, float y)
    {
        Piece post = room.AddFurniture("Catching monkey", x, y, shadowRadius: 40).Layers(CatchPost);
        Piece monkey = post.AddGroup("Monkey", 0, -200).Scaled(0.84f);
        Piece waiting = monkey.Put(MonkeyCatch2);
        Piece happy = monkey.Put(MonkeyCatch1);
        Holder head = new Holder(monkey.AddGroup("Head", 0, -180), Board.Box(0, 40, width: 150, height: 190),
            SocketTagValues.CONTAINER_BAG);
        head.TurnsOnWhileFull(monkey.AddSwitch().Hides(waiting).Shows(happy));
        head.Received.Sounds(Sounds.Riddle.MonkeyGiggles).Hops(monkey, height: 26).Puffs(_hit);
        monkey.AddMouth(0, -56, width: 80, height: 60).WithoutPreview().HeldOver.Wobbles(monkey);
        monkey.Pressed().Hops(height: 18).Sounds(Sounds.Riddle.MonkeyGiggles);
        // for what falls onto the head
        monkey.AddGroup("Hair").AddShelf(left: -78, right: 78, y: -170).Add<ColliderGoToSocket>().socketToGoTo = head.Socket;
    }

    /// <summary>Adds a monkey that hangs by its tail, by the end of the tail. It laughs when something hits it.</summary>
    public static void AddHangingMonkey(this Stage room, float x, float y)
    {
        Piece monkey = room.AddGroup("Hanging monkey", x, y).Layers(MonkeyHang).Eats();
        Laughs(monkey.Pressed());

        Piece belly = monkey.AddGroup("Belly", 0, 120);
        TriggerEvents sensor = belly.AddRoundSensor(radiusInUnits: 0.8f, LayerTable.OBJECT_INTERACTIVE); // notices toys, but no people
        Laughs(monkey.When(sensor.AddVisitors(When.IsDraggable.Yes).enterEvents));

        static void Laughs(Moment hit) => hit.Swings(degrees: 16).Sounds(Sounds.Riddle.MonkeyGiggles).Puffs(_hit, 0, 150);
    }

    /// <summary>Adds a soft toy, which bounces.</summary>
    public static Toy AddSoftThing(this ToyHolder holder, Picture picture, float x = 0, float y = 0) =>
        holder.AddToy(picture, Stuff.Plush, x, y).Bouncy();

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

    /// <summary>Adds the component that aims and shoots. The caller tells it the parts of the bow.</summary>
    private static CorvelleSecondProjectile AddShooting(this Piece bow)
    {
        CorvelleSecondProjectile shooting = bow.Add<CorvelleSecondProjectile>();
        shooting.horizontalOrientation = false;
        shooting.rotationMin = -AIMING_ANGLE;
        shooting.rotationMax = AIMING_ANGLE;
        shooting.projectileRotationAngle = 0;
        shooting.projectileOffsetPosition = default;
        shooting.ProjectileForce = FORCE;
        shooting.showAimDirection = true;
        shooting.shootDirectionIconsDistance = 3.4f;
        return shooting;
    }
}
