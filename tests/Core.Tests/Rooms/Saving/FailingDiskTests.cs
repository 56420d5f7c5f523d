namespace Core.Tests;

/// <summary>
/// Tests what is left of the world if the disk fails while the game saves, moves things, or opens a new room. At whichever
/// step the disk fails, each thing is there exactly once afterwards.
/// </summary>
public class FailingDiskTests : TravelTest
{
    private static readonly string[] _things = ["Teddy", "Bow", "Basket", "Apple", "Nora", "Hat", "Ball"];

    public enum SavingAction { Pause, Move, MoveToNewRoom, FirstVisit, PassOnAnArrival, FetchAPerson, CarryThroughDoor }

    public static TheoryData<SavingAction, DiskFault> Cases
    {
        get
        {
            var cases = new TheoryData<SavingAction, DiskFault>();
            foreach (SavingAction action in Enum.GetValues<SavingAction>())
            {
                cases.Add(action, DiskFault.Hiccup);
                cases.Add(action, DiskFault.PowerCut);
                if (action is SavingAction.Pause or SavingAction.Move or SavingAction.FirstVisit) cases.Add(action, DiskFault.Full);
            }
            return cases;
        }
    }

    [Theory, MemberData(nameof(Cases))]
    public void Nothing_is_lost_and_nothing_doubled(SavingAction action, DiskFault fault)
    {
        FailAtEveryStep(fault, () => Prepare(action), check: (before, when) =>
        {
            CountWorld().AssertKeepsAllOf(before, when);
            AssertEachIsMetOnce(when);
        });
    }

    [Theory]
    [InlineData(DiskFault.Hiccup)]
    [InlineData(DiskFault.PowerCut)]
    public void A_toy_that_was_used_up_away_from_home_can_be_had_again(DiskFault fault)
    {
        FailAtEveryStep(fault, UseUpAVisitor, check: (_, when) =>
        {
            GoTo(World.Outside);
            int toys = CountTeddiesInPlay();
            GoTo(World.Home);
            WaitSeconds(1);
            toys += CountTeddiesInPlay();
            Assert.True(toys == 1, $"There are {toys} teddies {when}.");
        });

        Action UseUpAVisitor()
        {
            StartNewWorldWith();
            CarryThroughDoor(Teddy, World.Outside);
            return () =>
            {
                Teddy.DestroyMe();
                Game.Pause();
            };
        }

        static int CountTeddiesInPlay() => FindAll<Draggable>("Teddy").Count(toy => toy.GameObject.IsActiveSelf);
    }

    private static GameObject FindThing(string name) => Find<Transform>(name).GameObject;

    private static Census CountWorld() =>
        Census.Of(Saves.GetRoomsPath(), Rooms.CurrentRoom!.RoomIdentifier, Rooms.CurrentRoom.SaveScene, Rooms.AssetDatabase);

    private void StartAnew()
    {
        StartNewWorldWith(
            home: () =>
            {
                _ = new GameObject("Bow", Teddy.Transform);
                _ = new GameObject("Apple", new GameObject("Basket").Transform);
                Shareable nora = new GameObject("Nora").AddComponent<Shareable>();
                nora.Favorite = 1;
                _ = new GameObject("Hat", nora.Transform);
            },
            outside: () => _ = new GameObject("Ball"));

        // Of all that is sent outside, that room only takes the basket.
        World.Outside.Room.RoomSaver.handledUnlinked.AddListener((arrival, _, _) => arrival.Name == "Basket", order: -1);
    }

    /// <summary>Starts a new world, and returns the action during which the disk fails.</summary>
    private Action Prepare(SavingAction action)
    {
        StartAnew();
        switch (action)
        {
            case SavingAction.Pause:
                return () =>
                {
                    SwapAppleAndHat();
                    Game.Pause();
                };

            case SavingAction.Move:
                GoTo(World.Outside); // so that this room has a file
                GoTo(World.Home);
                return SendNoraOutside;

            case SavingAction.MoveToNewRoom:
                return SendNoraOutside;

            case SavingAction.FirstVisit:
                Saver.MoveGameObjectToRoom(FindThing("Basket"), World.Outside.Room);
                Saver.MoveGameObjectToRoom(FindThing("Nora"), World.Outside.Room); // which sends her back
                return () => TryToGoTo(World.Outside);

            case SavingAction.PassOnAnArrival:
                Saver.MoveGameObjectToRoom(FindThing("Basket"), World.Outside.Room);
                GoTo(World.Outside);
                return PassOnAnApple;

            case SavingAction.FetchAPerson:
                GoTo(World.Outside);
                return FetchNora;

            default:
                return CarryTeddy;
        }
    }

    /// <summary>Gives Nora the apple from the basket, and puts her hat there. The saved files don't know of this yet.</summary>
    private static void SwapAppleAndHat()
    {
        FindThing("Apple").Transform.SetParent(FindThing("Nora").Transform);
        FindThing("Hat").Transform.SetParent(FindThing("Basket").Transform);
    }

    private void SendNoraOutside()
    {
        SwapAppleAndHat();
        Saver.MoveGameObjectToRoom(FindThing("Nora"), World.Outside.Room);
    }

    private void PassOnAnApple()
    {
        Saver.MoveGameObjectToRoom(FindThing("Apple"), World.Home.Room);
        SaveAndPlayOn();
    }

    private void FetchNora()
    {
        Scenes.Move(Assert.Single(Saver.LoadCharactersForCategory(0, loadFavorites: true)), Rooms.CurrentRoom!.SaveScene);
        SaveAndPlayOn();
    }

    private void SaveAndPlayOn()
    {
        Game.Pause();
        Game.Resume();
        Tick(2);
    }

    private void CarryTeddy()
    {
        Finger finger = HoldOnDoor(Teddy);
        WaitSeconds(2.5f);
        finger.Up();
    }

    private void TryToGoTo(TestWorld.Place place)
    {
        StartGoingTo(place);
        WaitSeconds(1);
    }

    // Counts by name, because a room that was built anew gives its things new identifiers.
    private void AssertEachIsMetOnce(string when)
    {
        GoTo(World.Outside);
        List<string> met = NamesHere();
        GoTo(World.Home);
        met.AddRange(NamesHere());
        Assert.True(_things.Order().SequenceEqual(met.Order()), $"The world has {string.Join(", ", met)} {when}.");

        static List<string> NamesHere() => [.. FindAll<Transform>().Select(thing => thing.Name).Where(_things.Contains)];
    }
}
