namespace Core.Tests;

/// <summary>Whatever step of a save, a move or a first visit the disk fails at, every thing is there once afterwards.</summary>
public class FailingDiskTests : TravelTest
{
    private static readonly string[] _things = ["Teddy", "Bow", "Basket", "Apple", "Nora", "Hat", "Ball"];

    public enum SavingAction { Pause, Move, MoveToNewRoom, FirstVisit, PassOnAnArrival, FetchAPerson, CarryThroughDoor }

    public static TheoryData<SavingAction, DiskFault> Cases
    {
        get
        {
            var cases = new TheoryData<SavingAction, DiskFault>();
            foreach (SavingAction doing in Enum.GetValues<SavingAction>())
            {
                cases.Add(doing, DiskFault.Hiccup);
                cases.Add(doing, DiskFault.PowerCut);
                if (doing is SavingAction.Pause or SavingAction.Move or SavingAction.FirstVisit) cases.Add(doing, DiskFault.Full);
            }
            return cases;
        }
    }

    [Theory, MemberData(nameof(Cases))]
    public void Nothing_is_lost_and_nothing_doubled(SavingAction doing, DiskFault fault)
    {
        FailAtEveryStep(fault, () => Prepare(doing), check: (before, when) =>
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
            Assert.True(toys == 1, $"There are {toys} {when}.");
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
        World.Outside.Room.RoomSaver.handledUnlinked.AddListener((arrival, _, _) => arrival.Name == "Basket", order: -1);
    }

    private Action Prepare(SavingAction doing)
    {
        StartAnew();
        if (doing is SavingAction.Move or SavingAction.FetchAPerson) GoTo(World.Outside);
        if (doing is SavingAction.Move) GoTo(World.Home);
        if (doing is SavingAction.FirstVisit or SavingAction.PassOnAnArrival) Saver.MoveGameObjectToRoom(FindThing("Basket"), World.Outside.Room);
        if (doing is SavingAction.FirstVisit) Saver.MoveGameObjectToRoom(FindThing("Nora"), World.Outside.Room); // and is sent back
        if (doing is SavingAction.PassOnAnArrival) GoTo(World.Outside);

        return doing switch
        {
            SavingAction.Pause => () => HandOverAppleAnd(Game.Pause),
            SavingAction.Move or SavingAction.MoveToNewRoom =>
                () => HandOverAppleAnd(() => Saver.MoveGameObjectToRoom(FindThing("Nora"), World.Outside.Room)),
            SavingAction.FirstVisit => () => TryToGoTo(World.Outside),
            SavingAction.PassOnAnArrival => PassOnAnApple,
            SavingAction.FetchAPerson => FetchNora,
            _ => CarryTeddy,
        };
    }

    // The files know the apple in the basket and the hat on Nora, the room knows better.
    private static void HandOverAppleAnd(Action next)
    {
        FindThing("Apple").Transform.SetParent(FindThing("Nora").Transform);
        FindThing("Hat").Transform.SetParent(FindThing("Basket").Transform);
        next();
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

    // By name, in the rooms as they load: a room that started anew would have given its things new identifiers.
    private void AssertEachIsMetOnce(string when)
    {
        GoTo(World.Outside);
        List<string> met = NamesHere();
        GoTo(World.Home);
        met.AddRange(NamesHere());
        Assert.True(_things.Order().SequenceEqual(met.Order()), $"The world has {string.Join(", ", met)} {when}.");

        static List<string> NamesHere() => [.. FindAll<Transform>().Select(each => each.Name).Where(_things.Contains)];
    }
}
