namespace HardUse.Tests;

/// <summary>Lets a toddler play in all places by turns, for ever. After each round, it prints how much memory the game uses.</summary>
internal sealed class Tour : Behaviour
{
    private const int FRAMES_IN_A_PLACE = 200;
    private const float SECONDS_TO_TIDY = 3; // after which the game has given back the memory of the last place

    private Toddler _toddler = null!;

    private static RoomManager Rooms => ManagerRunner.Find<RoomManager>()!;

    /// <summary>Returns the same game, but with a tour that begins in its first scene.</summary>
    public static GameSetup Of(GameSetup game, Toddler toddler)
    {
        SceneDefinition first = game.Scenes[0];
        return game with { Scenes = [first with { Build = BuildWithTour }, .. game.Scenes.Skip(1)] };

        void BuildWithTour()
        {
            first.Build();
            Tour tour = new GameObject(nameof(Tour)).AddComponent<Tour>();
            tour._toddler = toddler;
            SurviveSceneLoads(tour);
        }
    }

    protected override void Start()
    {
        // The toddler must not open another game of the family, because it can play only this one.
        if (Platform.Current is LocalPlatform device) device.InstalledApps = [device.AppIdentifier];
        StartRoutine(IE_GoRound());
    }

    private static Wait WaitForRoom() => Wait.Until(() => Toddler.IsInARoom);

    private static IEnumerator IE_GoTo(Room room)
    {
        // This may take several tries, because a door that was touched last in the former place leads somewhere else first.
        do
        {
            yield return WaitForRoom();
            Rooms.SaveUnloadAndGoToRoom(room, Chance.Value);
            yield return Wait.Seconds(0.5f);
            yield return WaitForRoom();
        }
        while (Rooms.CurrentRoom != room);
    }

    private IEnumerator IE_GoRound()
    {
        while (true)
        {
            foreach (RoomDefinition place in GameContent.Rooms.Except([MainMenu.Definition]))
            {
                yield return IE_GoTo(place);
                for (int frame = 0; frame < FRAMES_IN_A_PLACE || _toddler.HasFingersDown; frame++)
                {
                    _toddler.Play(mayBegin: frame < FRAMES_IN_A_PLACE);
                    yield return Wait.NextFrame;
                }
            }
            yield return IE_GoTo(MainMenu.Definition);
            yield return Wait.Seconds(SECONDS_TO_TIDY);
            Console.WriteLine(Footprint.Take());
        }
    }
}
