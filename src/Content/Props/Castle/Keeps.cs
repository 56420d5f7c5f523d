using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>The front of a castle. At a touch on one of its windows, a cat chases a mouse past all of them.</summary>
public static class Keeps
{
    private const float STEP_SECONDS = 0.28f; // in which an animal runs from one window to the next
    private const int LEAD = 2; // windows by which one animal is ahead of the other
    private const float START_DELAY = 0.2f; // steps from the touch until the mouse is at the first window

    /// <summary>Adds the castle, with snow on its battlements in winter.</summary>
    /// <param name="hall">The place that the windows look into.</param>
    /// <param name="x">With <paramref name="y"/>, the middle of the threshold.</param>
    public static void AddKeep(this Backdrop scenery, PlaceDefinition hall, float x, float y)
    {
        Piece keep = scenery.AddGroup("Keep", x, y).IgnoredByLamps().Layers(Keep).LitAtNight(KeepLights, behind: hall);
        foreach (float middle in new float[] { -183, -122, -61, 0, 61, 122, 183 })
            keep.AddSnowOnEdge(left: middle - 20, right: middle + 20, y: -496); // on a battlement
        keep.AddChase();
    }

    /// <summary>
    /// Lets a mouse run past all windows to the right at a touch, and a cat after it. On the way back, the mouse chases the cat.
    /// </summary>
    private static void AddChase(this Piece keep)
    {
        (float X, float WindowsillY, float AnimalHeight)[] windows =
            [(-252, -304, 36), (-140, -325, 42), (0, -325, 42), (140, -325, 42), (252, -304, 36)];

        // The chase is counted in steps, from one window to the next. At step 0, the mouse passes the first window. At the turning step,
        // both animals have passed the last one. The cat then comes back first. So with five windows, the mouse passes them at the steps 0
        // to 4, and the cat at 2 to 6. On the way back, the cat passes them at 8 to 12, and the mouse at 10 to 14.
        int turningStep = windows.Length + LEAD;
        int lastStep = turningStep + windows.Length + LEAD;

        Switch chase = keep.AddSwitch();
        ActionConditions start = chase.AddIdempotentAction(); // does nothing during a chase
        foreach ((int i, (float windowX, float windowsillY, float animalHeight)) in windows.Index())
        {
            Piece window = keep.AddGroup("Window", windowX, windowsillY);
            Piece mouse = window.Put(Icons.MouseFace).ScaledToHeight(animalHeight);
            Piece cat = window.Put(Icons.CatFace).ScaledToHeight(animalHeight);
            window.TouchArea(0, -36, width: 90, height: 110).Pressed().Sounds(Sounds.Animal.Mouse).Does(start.Execute);

            int windowsFromTheRight = windows.Length - i;
            int wayBack = turningStep + windowsFromTheRight;
            PassesWindow(mouse, step: i);
            PassesWindow(cat, step: i + LEAD);
            PassesWindow(cat, step: wayBack);
            PassesWindow(mouse, step: wayBack + LEAD);
        }

        // The cat is heard when it appears. When the mouse begins to chase it, both are heard.
        chase.TurnedOn.After(LEAD * STEP_SECONDS).Sounds(Sounds.Animal.Cat);
        chase.TurnedOn.After((turningStep + LEAD) * STEP_SECONDS)
            .Sounds(Sounds.Animal.Mouse).After(STEP_SECONDS).Sounds(Sounds.Animal.Cat);
        chase.TurnsOffAfter((lastStep + 1) * STEP_SECONDS);

        void PassesWindow(Piece animal, int step) =>
            chase.TurnedOn.After((step + START_DELAY) * STEP_SECONDS).ShowsBriefly(animal, STEP_SECONDS);
    }
}
