namespace HardUse.Tests;

/// <summary>Lets a toddler play each place in turn, for ever, and prints the game's footprint after each round.</summary>
internal sealed class Tour : Behaviour
{
    private const int FRAMES_IN_A_PLACE = 200;
    private const float SECONDS_TO_TIDY = 3; // sooner, the process may or may not still hold what the change left behind

    private Toddler _toddler = null!;

    private static RoomManager Rooms => ManagerRunner.Find<RoomManager>()!;

    /// <summary>The same game, with the tour beginning in its first scene.</summary>
    public static GameSetup Of(GameSetup game, Toddler toddler)
    {
        void BuildFirstScene()
        {
            game.Scenes[0].Build();
            Tour tour = new GameObject(nameof(Tour)).AddComponent<Tour>();
            tour._toddler = toddler;
            SurviveSceneLoads(tour);
        }

        return game with { Scenes = [game.Scenes[0] with { Build = BuildFirstScene }, .. game.Scenes.Skip(1)] };
    }

    protected override void Start()
    {
        // Another game of the family would take this one's place, and nobody plays that.
        if (Platform.Current is LocalPlatform device) device.InstalledApps = [device.AppIdentifier];
        StartRoutine(IE_GoRound());
    }

    private static Wait ForRoom() => Wait.Until(() => Toddler.IsInARoom);

    private static IEnumerator IE_GoTo(Room room)
    {
        do
        {
            yield return ForRoom();
            Rooms.SaveUnloadAndGoToRoom(room, Chance.Value);
            yield return Wait.Seconds(0.5f);
            yield return ForRoom();
        }
        while (Rooms.CurrentRoom != room); // a door that was touched last came first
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
