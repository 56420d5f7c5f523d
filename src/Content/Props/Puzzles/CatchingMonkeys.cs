using static Content.Pictures.PuzzleIsland;

namespace Content.Puzzles;

/// <summary>Monkeys who are happy when a <see cref="SoftBows">soft bow</see> hits them.</summary>
public static class CatchingMonkeys
{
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

        // What falls onto this shelf goes into the holder on the head.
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
}
