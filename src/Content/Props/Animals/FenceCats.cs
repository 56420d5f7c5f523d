using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>
/// Cats that sleep on a fence. At a touch, a cat strolls along the rail to its left end, and sits there. At the next touch, it strolls back
/// and sleeps on.
/// </summary>
public static class FenceCats
{
    private const float SECONDS_PER_STEP = 0.16f;
    private const float STROLLING_SECONDS = 4;

    /// <param name="x">Where the cat sleeps.</param>
    /// <param name="to">The x at which the cat sits after its stroll. It lies to the left.</param>
    public static void AddFenceCat(this Backdrop scenery, float x, float to, float y)
    {
        Piece cat = scenery.AddGroup("Fence cat", x, y);
        Piece body = cat.AddGroup("Body");
        Piece asleep = body.AddGroup("Asleep").Layers(WanderingCatSleep).TouchArea(0, -30, width: 150, height: 100);
        Piece sitting = body.AddGroup("Sitting").Layers(WanderingCatSit).TouchArea(0, -50, width: 130, height: 130).Hidden();
        Piece leaving = body.AddStroll().Mirrored();
        Piece returning = body.AddStroll();

        // The cat strolls away when the switch goes on, and back when it goes off.
        Switch away = cat.AddSwitch().Runs(Motions.Slide(body, Board.Offset(to - x, 0), STROLLING_SECONDS, EaseType.Linear));
        asleep.Pulled().TurnsOn(away);
        sitting.Pulled().TurnsOff(away);
        away.TurnedOn.Sounds(Sounds.Animal.Cat).Hides(asleep).Shows(leaving)
            .After(STROLLING_SECONDS).Hides(leaving).Shows(sitting).Sounds(Sounds.Animal.Cat);
        away.TurnedOff.Sounds(Sounds.Animal.Cat).Hides(sitting).Shows(returning)
            .After(STROLLING_SECONDS).Hides(returning).Shows(asleep);
    }

    /// <summary>Adds the picture of a cat that walks to the right. It is hidden at first.</summary>
    private static Piece AddStroll(this Piece cat)
    {
        Piece picture = cat.Put(WanderingCatWalk1);
        cat.Always().Animates(picture, SECONDS_PER_STEP, WanderingCatWalk1, WanderingCatWalk2, WanderingCatWalk3, WanderingCatWalk4);
        return picture.Hidden();
    }
}
