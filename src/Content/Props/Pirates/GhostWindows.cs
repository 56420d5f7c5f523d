using static Content.Pictures.GhostRoom;

namespace Content.Pirates;

/// <summary>Round windows with laughing shutters. Out of the one that is opened little ghosts fly up to the ceiling.</summary>
public static class GhostWindows
{
    private const float APART = 190; // pixels
    private const float START_BELOW = 20; // pixels
    private const float FAN = 38; // degrees to either side
    private const float CEILING = 8.1f; // units: just out of sight

    /// <summary>Adds three of them, by the middle of the row.</summary>
    public static void AddGhostWindows(this Backdrop scenery, float x, float y)
    {
        Piece row = scenery.Thing("Ghost windows", x, y);
        CorvelleFirstGhostWindows haunted = row.Add<CorvelleFirstGhostWindows>();
        for (int i = -1; i <= 1; i++) haunted.windows.Add(AddShutter(row.WindowView(Pictures.ShipGalley.Porthole, i * APART, 0)));

        Piece start = row.Thing("Flock");
        start.GetOrAdd<SortingGroup>().SortingOrder = 10; // in front of all three
        haunted.launcherParent = start.Transform;
        Picture[] wisps = [Wisp1, Wisp2, Wisp3, Wisp4, Wisp5, Wisp6];
        foreach ((int i, Picture wisp) in wisps.Index())
        {
            float side = 2f * i / (wisps.Length - 1) - 1;
            haunted.launchers.Add(start.Joint("Start", 50 * side, START_BELOW).Turned(FAN * side).Transform);
            Piece ghost = start.Thing("Little ghost").Glowing(0.7f);
            ghost.Put(wisp);
            haunted.ghosts.Add(ghost.Transform);
        }
        haunted.sound = Sounds.Ghost.Whee;
        haunted.launchForce = 0.017f;
        haunted.randomLaunchForce = 0.006f;
        haunted.forceDamping = 0.001f;
        haunted.risingForce = new(0.001f, 0.004f);
        haunted.noiseForce = new(0.03f, 0.09f);
        haunted.ceiling = CEILING;
    }

    private static ActionGameObjectAnimator AddShutter(Piece window)
    {
        window.Put(WindowFrame);
        Piece open = window.Thing("Open").Layers(WindowCover4).TouchArea(-20, 0, 180, 140);
        window.SwingsThrough(window.Put(WindowCover1), window.Put(WindowCover2), window.Put(WindowCover3), open);
        return window.GameObject.GetRequiredComponent<ActionGameObjectAnimator>();
    }
}
