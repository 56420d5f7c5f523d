using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>The front of a castle, in which a cat and a mouse are after each other.</summary>
public static class Keeps
{
    /// <summary>
    /// Adds the castle, by the middle of its threshold. At a touch on a window a mouse runs past all of them, and a cat after it. On the
    /// way back, it is the cat who runs away.
    /// </summary>
    /// <param name="hall">What its windows look into.</param>
    public static void AddKeep(this Backdrop scenery, PlaceDefinition hall, float x, float y)
    {
        const float A_WINDOW = 0.28f; // seconds
        const int BEHIND = 2; // windows

        (float X, float Sill, float High)[] windows = [(-252, -304, 36), (-140, -325, 42), (0, -325, 42), (140, -325, 42), (252, -304, 36)];
        int turn = windows.Length + BEHIND;

        Piece keep = scenery.Thing("Keep", x, y).BeyondLamps().Layers(Keep).LitAtNight(KeepLights, behind: hall);
        for (float battlement = -183; battlement <= 183; battlement += 61) keep.SnowCap(battlement - 20, battlement + 20, -496);
        Switch chase = keep.Switch();
        ActionConditions begins = chase.OnlyChanges();
        foreach ((int i, (float across, float sill, float high)) in windows.Index())
        {
            Piece window = keep.Thing("Window", across, sill);
            Piece mouse = window.Put(Icons.MouseFace).High(high);
            Piece cat = window.Put(Icons.CatFace).High(high);
            window.TouchArea(0, -36, 90, 110).Pressed().Sounds(Sounds.Animal.Mouse).Does(begins.Execute);
            int back = turn + windows.Length - i;
            RunsPast(mouse, i);
            RunsPast(cat, i + BEHIND);
            RunsPast(cat, back);
            RunsPast(mouse, back + BEHIND);
        }
        chase.TurnedOn.After(BEHIND * A_WINDOW).Sounds(Sounds.Animal.Cat);
        chase.TurnedOn.After((turn + BEHIND) * A_WINDOW).Sounds(Sounds.Animal.Mouse).After(A_WINDOW).Sounds(Sounds.Animal.Cat);
        chase.Lasts((turn + windows.Length + BEHIND + 1) * A_WINDOW);

        void RunsPast(Piece who, int window) => chase.TurnedOn.After((window + 0.2f) * A_WINDOW).Flashes(who, A_WINDOW);
    }
}
