using static Content.Pictures.PuzzleIsland;

namespace Content.Puzzles;

/// <summary>A large bow that shoots soft things into the air, and the monkeys who wait for them.</summary>
public static class SoftBows
{
    private const float GRIP = -200; // above the foot, in pixels
    // The pouch behind the grip.
    private const float AT_REST = 44;
    private const float FURTHEST = 148;
    private const float AIMS_BY = 40; // degrees to either side of straight up
    private const float FORCE = 9; // from a full pull it flies nearly to the upper edge
    private const int DOTS = 7;

    private static readonly Puff _hit =
        new("Caught", new(CatchPuff) { Count = 1, Size = 1.1f, Speed = 0.2f, Seconds = 0.6f, Fan = 10, Spin = 90, Order = 10 });

    /// <summary>Adds it by its foot.</summary>
    /// <returns>Its pouch, which takes whatever goes into a bag.</returns>
    public static Holder AddSoftBow(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Bow stand", x, y, shadow: 46).Layers(BowStand).Answers(Sounds.Tap.Wood);
        Piece bow = stand.Thing("Bow", 0, GRIP + AT_REST);

        Piece dots = bow.Thing("Aim", 0, -AT_REST).IgnoredByFingers();
        GameObject[] row = [.. Enumerable.Range(0, DOTS).Select(i => dots.Put(i == DOTS - 1 ? AimDot2 : AimDot1).GameObject)];

        Piece turning = bow.Thing("Turning", 0, -AT_REST);
        turning.Thing("Back", 0, 100);
        Piece limbs = turning.Put(Pictures.PuzzleIsland.Bow);
        Piece left = turning.Put(BowString, -134, 46);
        Piece right = turning.Put(BowString, 134, 46);
        Piece pouch = turning.Thing("Pouch", 0, AT_REST).Layers(BowPouchBack);
        Holder place = new Holder(pouch.Thing("Place", 0, -20), Board.Box(0, 0, 170, 170), SocketTagValues.CONTAINER_BAG)
            .Swapping().Sounding(Sounds.Tap.Cushion);
        pouch.Put(BowPouchFront);

        Piece handle = bow.Thing("Handle").TouchDisc(136).KeepsTheFinger();
        ObjectDrag pull = handle.Add<ObjectDrag>();
        pull.click = handle.Clickable;
        pull.ClampSetup = ObjectDrag.ClmapTypes.Circle;
        pull.Anchor = turning.Transform;
        pull.RotationClampDistance = Board.Units(FURTHEST);

        Bowstring cord = turning.Add<Bowstring>();
        cord.handle = handle.Transform;
        cord.pouch = pouch.Transform;
        cord.left = left.Transform;
        cord.right = right.Transform;
        cord.rest = Board.Units(AT_REST);
        cord.furthest = Board.Units(FURTHEST);

        CorvelleSecondProjectile shooting = bow.Add<CorvelleSecondProjectile>();
        shooting.dragPoint = handle.Transform;
        shooting.SocketTransform = place.Transform;
        shooting.UIDirectionHolder = dots.Transform;
        shooting.shootDir = turning.Transform;
        shooting.horizontalOrientation = false;
        shooting.rotationMin = -AIMS_BY;
        shooting.rotationMax = AIMS_BY;
        shooting.projectileRotationAngle = 0;
        shooting.projectileOffsetPosition = default;
        shooting.ProjectileForce = FORCE;
        shooting.showAimDirection = true;
        shooting.shootDirectionIcons = row;
        shooting.shootDirectionIconsDistance = 3.4f;

        place.Received.Does(shooting.SocketReciveProjectile);
        handle.Pressed().Sounds(Sounds.Riddle.BowDrawn);
        handle.When(handle.Clickable.pointerHold).Does(shooting.LookRotation);
        handle.Released().Does(shooting.ReleaseDrag).Wobbles(limbs).Sounds(Sounds.Riddle.BowShoots);
        return place;
    }

    /// <summary>Adds a monkey on a high seat. What lands on its head stays there until somebody takes it.</summary>
    public static void AddCatchingMonkey(this Stage room, float x, float y)
    {
        Piece post = room.Stand("Catching monkey", x, y, shadow: 40).Layers(CatchPost);
        Piece monkey = post.Thing("Monkey", 0, GRIP).Scaled(0.84f);
        Piece waits = monkey.Put(MonkeyCatch2);
        Piece happy = monkey.Put(MonkeyCatch1);
        Holder head = new Holder(monkey.Thing("Head", 0, -180), Board.Box(0, 40, 150, 190), SocketTagValues.CONTAINER_BAG);
        head.TurnsOnWhileFull(monkey.Switch().Hides(waits).Shows(happy));
        head.Received.Sounds(Sounds.Riddle.MonkeyGiggles).Hops(monkey, height: 26).Puffs(_hit);
        monkey.AddMouth(0, -56, width: 80, height: 60).WithoutPreview().Entered.Wobbles(monkey);
        monkey.Pressed().Hops(height: 18).Sounds(Sounds.Riddle.MonkeyGiggles);
        monkey.Thing("Hair").Shelf(-78, 78, -170).Add<ColliderGoToSocket>().socketToGoTo = head.Socket;
    }

    /// <summary>Adds a monkey that hangs by its tail, and laughs when something soft hits it.</summary>
    public static void AddHangingMonkey(this Stage room, float x, float y)
    {
        Piece monkey = room.Thing("Hanging monkey", x, y).Layers(MonkeyHang).Eats();
        Laughs(monkey.Pressed());

        Piece belly = monkey.Thing("Belly", 0, 120);
        TriggerEvents feeler = belly.RoundSensor(0.8f, LayerTable.OBJECT_INTERACTIVE); // no hand carries there
        Laughs(monkey.When(feeler.AddVisitors(When.IsDraggable.Yes).enterEvents));

        static void Laughs(Moment hit) => hit.Swings(degrees: 16).Sounds(Sounds.Riddle.MonkeyGiggles).Puffs(_hit, 0, 150);
    }

    /// <summary>A toy that nobody minds being hit by.</summary>
    public static Toy SoftThing(this ToyHolder holder, Picture picture, float x = 0, float y = 0) =>
        holder.Toy(picture, Stuff.Plush, x, y).Bouncy();
}
