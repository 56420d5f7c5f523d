using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>
/// A grey cat that sleeps on a fence. At a touch it strolls along the rail, and sits at its other end until it is sent home.
/// </summary>
public static class FenceCats
{
    private const float A_STEP = 0.16f; // seconds
    private const float STROLLS_FOR = 4; // seconds

    /// <param name="x">Where it sleeps.</param>
    /// <param name="to">Where it strolls to, on the left.</param>
    public static void AddFenceCat(this Backdrop scenery, float x, float to, float y)
    {
        Piece cat = scenery.Thing("Fence cat", x, y);
        Piece body = cat.Thing("Body");
        Piece asleep = body.Thing("Asleep").Layers(WanderingCatSleep).TouchArea(0, -30, 150, 100);
        Piece sitting = body.Thing("Sitting").Layers(WanderingCatSit).TouchArea(0, -50, 130, 130).Hidden();
        Piece leaving = body.Stroll().Mirrored();
        Piece returning = body.Stroll();

        Switch away = cat.Switch().Runs(Motions.Slide(body, Board.Offset(to - x, 0), STROLLS_FOR, EaseType.Linear));
        asleep.Pulled().TurnsOn(away);
        sitting.Pulled().TurnsOff(away);
        away.TurnedOn.Sounds(Sounds.Animal.Cat).Hides(asleep).Shows(leaving)
            .After(STROLLS_FOR).Hides(leaving).Shows(sitting).Sounds(Sounds.Animal.Cat);
        away.TurnedOff.Sounds(Sounds.Animal.Cat).Hides(sitting).Shows(returning)
            .After(STROLLS_FOR).Hides(returning).Shows(asleep);
    }

    private static Piece Stroll(this Piece cat)
    {
        Piece picture = cat.Put(WanderingCatWalk1);
        cat.Always().Flickers(picture, A_STEP, WanderingCatWalk1, WanderingCatWalk2, WanderingCatWalk3, WanderingCatWalk4);
        return picture.Hidden();
    }
}
