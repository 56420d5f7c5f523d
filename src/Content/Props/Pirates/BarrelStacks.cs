using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>
/// A stack of barrels. Once its wedge is pulled out it tumbles, and breaks the bottles on it. Some seconds later it stands again.
/// </summary>
public static class BarrelStacks
{
    private const string STACK = "Barrel stack";
    private const string CRASH = "Crash";
    private const float STANDS_AGAIN = 6; // seconds
    private const float LANDS = 34; // pixels below its foot

    // Tier by tier, from the top: where something stands, where it comes down, and when.
    private static readonly (float X, float Y, float LandsAt, float Seconds)[] _places =
        [(0, -303, 70, 0.45f), (-70, -202, -20, 0.8f), (70, -202, 150, 0.8f), (-126, -101, -240, 1.15f), (126, -101, 250, 1.15f)];

    private static readonly Asset<AnimatorController> _tumbling = new("Animations/Barrel stack", () =>
    {
        var controller = new AnimatorController();
        AnimatorState whole = controller.AddState(Standing());
        controller.AddState(Crashing()).LeadsTo(whole);
        return controller;
    });

    private static readonly Fitting _crashing = Fitting.Of<CorvelleFirstBarrelGame>(STACK, (stack, props) =>
    {
        stack.barrelCrashes = Sounds.ShipDeck.BarrelsTumble;
        stack.breakBottles = Sounds.ShipDeck.BottlesBreak;
        Socket[] places = [.. _places.Select((_, i) => props.Find<Socket>(Place(i)))];
        stack.firstSocket = places[0];
        stack.secondSockets = places[1..3];
        stack.thirdSockets = places[3..];
    });

    /// <returns>What can stand on it, tier by tier from the top.</returns>
    public static Holder[] AddBarrelStack(this Stage room, float x, float y)
    {
        Piece stack = room.Stand(STACK, x, y, shadow: 170).Marked(STACK);
        Piece barrels = stack.Put(BarrelsWhole).Named("Barrels");
        Holder[] places = [.. _places.Select((place, i) => stack.AddPlace(i, place.X, place.Y))];
        foreach (float side in new float[] { -90, 120 }) stack.Put(BarrelDust, side, 16).Named($"Dust {side}").Hidden();

        Animator animator = stack.Add<Animator>();
        animator.Controller = _tumbling;
        Piece wedge = stack.Thing("Wedge", 190, 4).Layers(BarrelWedge);
        wedge.Pressed().Sounds(Sounds.Tap.Pop).Event.WireCall(() => animator.Play(CRASH));
        barrels.Pressed().Wobbles().Sounds(Sounds.Tap.Wood).Hops(wedge, height: 22); // that is the one to pull
        return places;
    }

    /// <summary>A bottle to stand on it, and to break.</summary>
    public static Toy NewBottle(Picture whole, Picture broken) =>
        Toy.Loose(whole, Stuff.Glass).Breaks(Sounds.Break.Glass, broken).Says(Sounds.Tap.Glass);

    private static string Place(int index) => $"{STACK}/Place {index + 1}";

    private static Holder AddPlace(this Piece stack, int index, float x, float y)
    {
        Holder place = stack.Spot(x, y, SocketTagValues.SHELF);
        place.Named($"Place {index + 1}").Marked(Place(index));
        return place;
    }

    private static AnimationClip Standing()
    {
        var clip = new AnimationClip(CorvelleFirstBarrelGame.WHOLE);
        clip.Sprite("Barrels", (0, BarrelsWhole.Value)).Active("Wedge", (0, true));
        foreach (float side in new float[] { -90, 120 }) clip.Active($"Dust {side}", (0, false));
        foreach ((int i, var place) in _places.Index()) clip.Position($"Place {i + 1}", (0, Board.Offset(place.X, place.Y)));
        return clip;
    }

    private static AnimationClip Crashing()
    {
        var clip = new AnimationClip(CRASH) { Length = STANDS_AGAIN + 0.6f };
        clip.Active("Wedge", (0, false));
        clip.Sprite("Barrels",
            (0, BarrelsWhole.Value), (0.1f, BarrelsTumbling1.Value), (0.4f, BarrelsTumbling2.Value), (0.75f, BarrelsTumbled.Value),
            (STANDS_AGAIN, BarrelsTumbling2.Value), (STANDS_AGAIN + 0.15f, BarrelsTumbling1.Value),
            (STANDS_AGAIN + 0.3f, BarrelsWhole.Value));
        foreach (float side in new float[] { -90, 120 })
        {
            clip.Active($"Dust {side}", (0, false), (0.75f, true), (1.3f, false), (STANDS_AGAIN - 0.05f, true),
                (STANDS_AGAIN + 0.4f, false));
        }
        foreach ((int i, var (x, y, landsAt, seconds)) in _places.Index())
        {
            Vector2 up = Board.Offset(x, y);
            Vector2 down = Board.Offset(landsAt, LANDS);
            clip.Position($"Place {i + 1}", (0, up), (seconds - 0.35f, up), (seconds, down, Ease.InQuad), (STANDS_AGAIN, down),
                (STANDS_AGAIN + 0.3f, up, Ease.OutBack));
        }
        return clip
            .Call(0.05f, nameof(CorvelleFirstBarrelGame.PlayBarrelCrashSound))
            .Call(0.45f, nameof(CorvelleFirstBarrelGame.PlayDestroySound)).Call(0.45f, nameof(CorvelleFirstBarrelGame.FirstTrigger))
            .Call(0.8f, nameof(CorvelleFirstBarrelGame.SecondTrigger)).Call(1.15f, nameof(CorvelleFirstBarrelGame.ThirdTrigger));
    }
}
