namespace HardUse.Tests;

/// <summary>
/// Makes a world in which somebody has played for long, in every place of both games. Later releases are tested with such worlds, because
/// children have them.
/// </summary>
internal static class KeptWorld
{
    private const int FRAMES_IN_A_PLACE = 1200;

    private static RoomManager Rooms => ManagerRunner.Find<RoomManager>()!;

    /// <summary>Plays, and packs the save folder into a file that is named after the build.</summary>
    /// <param name="folder">The folder for that file.</param>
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
        long kilobytes = new FileInfo(kept).Length >> 10;
        Console.WriteLine($"{kept}: {kilobytes} KB, after {toddler.Moves} moves");
        return 0;
    }

    /// <summary>
    /// Plays in all places of both games. While playing, one game may open the other. That one then goes on with the places in which nobody
    /// has played yet.
    /// </summary>
    /// <returns>The version of the game that the saves contain.</returns>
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

    /// <summary>Goes to a place, and plays there until all fingers are lifted, or until the other game opens.</summary>
    private static void PlayIn(RoomDefinition place, HeadlessGame game, Toddler toddler)
    {
        // This may take several tries, because a door that was touched last in the former place leads somewhere else first.
        while (Rooms.CurrentRoom != place.Value || !Toddler.IsInARoom)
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
