using static Content.Pictures.GhostRoom;

namespace Content.Pirates;

/// <summary>Three round windows with laughing shutters. When one is opened, little ghosts fly out of it and up to the ceiling.</summary>
public static class GhostWindows
{
    private const float WINDOW_SPACING = 190; // pixels
    private const float CEILING_HEIGHT = 8.1f; // units from the lower edge of the view: just above its upper edge

    // Where the ghosts start, from the middle of the window.
    private const float START_Y = 20; // pixels
    private const float MAX_START_X = 50; // pixels
    private const float MAX_START_ANGLE = 38; // degrees to either side

    /// <summary>Adds the windows in a row. The position is the middle of that row.</summary>
    public static void AddGhostWindows(this Backdrop scenery, float x, float y)
    {
        Piece row = scenery.AddGroup("Ghost windows", x, y);
        CorvelleFirstGhostWindows haunting = row.Add<CorvelleFirstGhostWindows>();
        foreach (float windowX in new float[] { -WINDOW_SPACING, 0, WINDOW_SPACING })
            haunting.windows.Add(AddShutter(row.AddWindowView(Pictures.ShipGalley.Porthole, windowX, 0)));
        row.AddGhosts(haunting);
        haunting.SetSpeeds();
        haunting.sound = Sounds.Ghost.Whee;
        haunting.ceiling = CEILING_HEIGHT;
    }

    /// <summary>
    /// Sets how the ghosts fly. In spite of their names, none of these fields is a force: they are speeds in units a frame, and changes of
    /// such speeds.
    /// </summary>
    private static void SetSpeeds(this CorvelleFirstGhostWindows haunting)
    {
        haunting.launchForce = 0.017f; // out of the window
        haunting.randomLaunchForce = 0.006f; // by which the speed out of the window differs at most
        haunting.forceDamping = 0.001f; // how much of that speed is lost in a second

        // Each ghost has a value of its own, from the first to the second.
        haunting.risingForce = new(0.001f, 0.004f); // how much faster it rises after each second
        haunting.noiseForce = new(0.03f, 0.09f); // the range of its random steps to the side
    }

    /// <summary>Adds the ghosts, and for each of them a point to start from. These points fan out from left to right.</summary>
    private static void AddGhosts(this Piece row, CorvelleFirstGhostWindows haunting)
    {
        Piece flock = row.AddGroup("Flock");
        flock.GetOrAdd<SortingGroup>().SortingOrder = 10; // in front of all three windows
        haunting.launcherParent = flock.Transform;
        Picture[] looks = [Wisp1, Wisp2, Wisp3, Wisp4, Wisp5, Wisp6];
        foreach ((int index, Picture look) in looks.Index())
        {
            float side = 2f * index / (looks.Length - 1) - 1; // from -1 for the leftmost to 1 for the rightmost
            Piece start = flock.AddPivot("Start", MAX_START_X * side, START_Y).Turned(MAX_START_ANGLE * side);
            haunting.launchers.Add(start.Transform);
            Piece ghost = flock.AddGroup("Little ghost").Glowing(amount: 0.7f);
            ghost.Put(look);
            haunting.ghosts.Add(ghost.Transform);
        }
    }

    /// <summary>Adds the frame of a window, and its shutter, which a touch opens and shuts.</summary>
    /// <returns>The component that moves the shutter.</returns>
    private static ActionGameObjectAnimator AddShutter(Piece window)
    {
        window.Put(WindowFrame);
        Piece open = window.AddGroup("Open").Layers(WindowCover4).TouchArea(-20, 0, width: 180, height: 140);
        Piece shut = window.Put(WindowCover1);
        return window.SwingsThrough(shut, window.Put(WindowCover2), window.Put(WindowCover3), open);
    }
}
