using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>The front of a castle. At a touch on one of its windows, a cat chases a mouse past all of them.</summary>
public static class Keeps
{
    private const float STEP_SECONDS = 0.28f; // in which an animal runs from one window to the next
    private const int LEAD = 2; // windows by which one animal is ahead of the other

    /// <param name="hall">The place that the windows look into.</param>
    /// <param name="x">With <paramref name="y"/>, the middle of the threshold.</param>
    public static void AddKeep(this Backdrop scenery, PlaceDefinition hall, float x, float y)
    {
        Piece keep = scenery.AddGroup("Keep", x, y).IgnoredByLamps().Layers(Keep).LitAtNight(KeepLights, behind: hall);
        for (float battlementX = -183; battlementX <= 183; battlementX += 61) keep.AddSnowCap(battlementX - 20, battlementX + 20, -496);
        keep.AddChase();
    }

    /// <summary>
    /// Lets a mouse run past all windows to the right at a touch, and a cat after it. On the way back, the mouse chases the cat.
    /// </summary>
    private static void AddChase(this Piece keep)
    {
        (float X, float SillY, float AnimalHeight)[] windows =
            [(-252, -304, 36), (-140, -325, 42), (0, -325, 42), (140, -325, 42), (252, -304, 36)];

        // The chase is counted in steps, from one window to the next. At step 0, the mouse passes the first window.
        int turningStep = windows.Length + LEAD;
        int lastStep = turningStep + windows.Length + LEAD;

        Switch chase = keep.AddSwitch();
        ActionConditions start = chase.AddIdempotentAction();
        foreach ((int i, (float windowX, float sillY, float animalHeight)) in windows.Index())
        {
            Piece window = keep.AddGroup("Window", windowX, sillY);
            Piece mouse = window.Put(Icons.MouseFace).ScaledToHeight(animalHeight);
            Piece cat = window.Put(Icons.CatFace).ScaledToHeight(animalHeight);
            window.TouchArea(0, -36, width: 90, height: 110).Pressed().Sounds(Sounds.Animal.Mouse).Does(start.Execute);
            int returnStep = turningStep + windows.Length - i;
            PassesWindow(mouse, i);
            PassesWindow(cat, i + LEAD);
            PassesWindow(cat, returnStep);
            PassesWindow(mouse, returnStep + LEAD);
        }
        chase.TurnedOn.After(LEAD * STEP_SECONDS).Sounds(Sounds.Animal.Cat);
        chase.TurnedOn.After((turningStep + LEAD) * STEP_SECONDS)
            .Sounds(Sounds.Animal.Mouse).After(STEP_SECONDS).Sounds(Sounds.Animal.Cat);
        chase.TurnsOffAfter((lastStep + 1) * STEP_SECONDS);

        // The whole chase begins a fifth of a step after the touch.
        void PassesWindow(Piece animal, int step) =>
            chase.TurnedOn.After((step + 0.2f) * STEP_SECONDS).ShowsBriefly(animal, STEP_SECONDS);
    }
}
