namespace HardUse.Tests;

/// <summary>What a release leaves with the children: a world in which somebody has played long, in every place of both games.</summary>
internal static class KeptWorld
{
    private const int FRAMES_IN_A_PLACE = 1200;

    private static RoomManager Rooms => ManagerRunner.Find<RoomManager>()!;

    /// <summary>Plays, and adds the save folder to the kept ones under the name of its build.</summary>
    /// <returns>The program's exit code.</returns>
    public static int Make(string folder, Toddler toddler)
    {
        using var saves = new TemporaryFolder();
        string build = PlayEverywhere(saves.Path, toddler);
        string kept = Path.Combine(folder, $"build-{build}{PackedFolder.ENDING}");
        if (File.Exists(kept))
        {
            Console.Error.WriteLine($"{kept} is there already. A kept save is never replaced: raise BUILD_VERSION first.");
            return 1;
        }
        PackedFolder.Pack(saves.Path, kept);
        Console.WriteLine($"{kept}: {new FileInfo(kept).Length >> 10} KB, after {toddler.Moves} moves");
        return 0;
    }

    // Each game goes on with the places that it has left, whether it was opened from the other or that one has come to its end.
    private static string PlayEverywhere(string saves, Toddler toddler)
    {
        Dictionary<string, Queue<RoomDefinition>> left = new() { [App.HOME] = AllPlaces(), [App.SEA] = AllPlaces() };
        string app = App.HOME;
        string build;
        do
        {
            using var game = new HeadlessGame(saves, app);
            while (game.Next is null && left[app].TryDequeue(out RoomDefinition? place)) PlayIn(place, game, toddler);
            toddler.Forget();
            build = ManagerRunner.Find<SaveManager>()!.BuildVersion;
            app = game.Next ?? HeadlessGame.OtherThan(app);
        }
        while (left.Values.Any(places => places.Count > 0));
        return build;
    }

    private static Queue<RoomDefinition> AllPlaces() => new(GameContent.Rooms.Except([MainMenu.Definition]));

    private static void PlayIn(RoomDefinition place, HeadlessGame game, Toddler toddler)
    {
        while (Rooms.CurrentRoom != place.Value || !Toddler.IsInARoom) // a door that was touched last comes first
        {
            if (Toddler.IsInARoom) Rooms.SaveUnloadAndGoToRoom(place, RoomManager.DEFAULT_LOCATION);
            game.Tick();
        }
        for (int frame = 0; game.Next is null && (frame < FRAMES_IN_A_PLACE || toddler.HasFingersDown); frame++)
        {
            toddler.Play(mayBegin: frame < FRAMES_IN_A_PLACE);
            game.Tick();
        }
    }
}
