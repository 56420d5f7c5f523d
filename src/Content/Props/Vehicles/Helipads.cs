using static Content.Pictures.Roof;

namespace Content.Vehicles;

/// <summary>
/// A pad with a big helicopter, and the desk that sends it round the place, as a tap on the helicopter does. What calls it
/// back is the desk's lever, or a tap on the empty pad.
/// </summary>
public static class Helipads
{
    private const float ABOVE = 950; // pixels from the pad: out of sight
    // Seconds; while it lands, the lever sleeps for two.
    private const float RISES_FOR = 3;
    private const float SINKS_FOR = 1.9f;
    private const float FLIES_FOR = 3.6f;
    private const float NEXT_FLIGHT_AFTER = 3.9f;
    // Sorting orders; whatever stands on the floor is nearer.
    private const int BEFORE_THE_TOWN = 4900;
    private const int BEFORE_THE_WALL = 5900;

    // Where its parent sees it standing: the desk puts it there by itself.
    private static readonly Vector2 _rest = new(2.23f, 3.52f);

    // From and to where, in pixels from the pad, how large, and how near. It looks to the left if its scale is negative.
    private static readonly (float FromX, float FromY, float ToX, float ToY, float Scale, int Order)[] _flights =
    [
        (-1500, -330, 1500, -430, 0.7f, BEFORE_THE_WALL), (1150, -520, -1150, -560, -0.26f, BEFORE_THE_TOWN),
        (1500, -420, -1500, -300, -0.85f, BEFORE_THE_WALL), (-1250, -440, 1250, -600, 0.42f, BEFORE_THE_TOWN),
    ];

    /// <summary>Adds the pad by its middle, and gives the helicopter on it.</summary>
    internal static BigHelicopter AddHelipad(this Stage room, float x, float y, float deskX, float deskY)
    {
        Piece pad = room.Thing("Helipad", x, y).Layers(Helipad);
        Piece shadow = pad.Thing("Shadow").Shadow(250, 10, x: 20);
        Vector2 place = pad.Transform.LocalXY + Board.Offset(20, 10);
        var helicopter = new BigHelicopter(
            room.Joint("Air").MovedTo(place - _rest).Thing("Helicopter").MovedTo(_rest).AtDepth(y + 10).BeyondLamps());
        room.Ground.MakeRoom(Rect.FromCorners(place - new Vector2(3.3f, 0.06f), place + new Vector2(3.3f, 2)));

        Piece desk = room.Stand("Helicopter desk", deskX, deskY, shadow: 160).Scaled(1.2f).Layers(Panel); // for small fingers
        desk.TouchArea(0, -90, 310, 170).Answers(Sounds.Tap.Metal);
        HelipadPanel panel = desk.Add<HelipadPanel>();
        Switch away = desk.Switch().Hides(shadow).Tilts(helicopter.Body, 4, seconds: 1);
        Switch rotor = panel.AddRotorButton(desk);
        helicopter.TurnsRotors(rotor);
        panel.AddLamps(desk, away);
        panel.AddPaintShop(desk, helicopter, away);
        panel.Flies(helicopter.Root);
        panel.Guides(away, rotor, pad, helicopter.Body);
        return helicopter;
    }

    private static void Flies(this HelipadPanel panel, Piece helicopter)
    {
        panel.bigHelicopter = helicopter.Transform;
        panel.waitBetweenAnimations = NEXT_FLIGHT_AFTER;
        panel.liftOffStartPosition = _rest;
        panel.landingStartPosition = _rest + Board.Offset(0, -ABOVE);
        panel.liftOffAnimation = Motions.Slide(helicopter, Board.Offset(0, -ABOVE), RISES_FOR, EaseType.EaseIn);
        panel.landingAnimation = Motions.Slide(helicopter, Vector2.Zero, SINKS_FOR, EaseType.EaseOut);

        panel.flyingAnimations = [.. _flights.Select(flight =>
            Motions.Slide(helicopter, Board.Offset(flight.ToX, flight.ToY), FLIES_FOR, EaseType.Linear))];
        panel.flyingAnimationStartPositions = [.. _flights.Select(flight => _rest + Board.Offset(flight.FromX, flight.FromY))];
        panel.flyingAnimationStartScale = [.. _flights.Select(flight => new Vector2(flight.Scale, MathF.Abs(flight.Scale)))];
        panel.flyingAnimationSorting = [.. _flights.Select(flight => flight.Order)];
    }

    private static void Guides(this HelipadPanel panel, Switch away, Switch rotor, Piece pad, Piece helicopter)
    {
        Piece desk = away.Owner;
        Piece rim = pad.Thing("Rim");
        panel.helipadAnimation = rim.AddLamps();
        panel.liftOffAnimation.m_transform.ExecuteStarted = new();
        panel.landingAnimation.m_transform.ExecuteEnded = new();
        desk.When(panel.liftOffAnimation.m_transform.ExecuteStarted).TurnsOn(away)
            .Does(panel.helipadAnimation.Execute, panel.DisableLiftOff);
        ActionConditions home = away.OnlyChanges();
        foreach (Moment back in new Moment[] { desk.When(panel.landingAnimation.m_transform.ExecuteEnded), desk.AfterLoad(), desk.BeforeSave() })
            back.Does(home.Revert, panel.EnableLiftOff);
        away.TurnedOff.Does(rotor.OnlyChanges().Revert);

        Moment pulled = panel.AddLever(desk);
        ActionConditions lever = desk.Add<ActionConditions>();
        ActionConditions call = panel.AddCall(desk);
        FlagQuestion isHere = When.Member((HelipadPanel it) => it.isOnGround).OfSource;
        lever.AddCase(isHere.Yes).executeEvents!.Wire(panel.flyAwayLever.Execute, panel.leverLightMask.Execute, panel.LiftOff);
        lever.AddCase(isHere.No).executeEvents!.Wire(panel.flyAwayLever.Revert, panel.leverLightMask.Revert, call.Execute);
        pulled.Does(lever.Execute);
        ActionConditions start = away.State.GameObject.AddComponent<ActionConditions>();
        start.AddCase(Switch.IsOn.No).executeEvents!.Wire(lever.Execute);
        helicopter.Tapped().Does(start.Execute);

        ActionTransform swelling = Motions.Grow(rim, 1.06f, seconds: 0.5f); // until it comes
        pad.TouchArea(0, 0, 780, 110).Pressed().Sounds(Sounds.Helicopter.Called).Does(swelling.Execute, lever.Execute);
        panel.changeToGolfLever = pad.Clickable.clickableCollider;
        panel.changeToGolfLever.IsEnabled = false;
    }

    // In sight, it ends its flight before it lands. Otherwise it comes at once.
    private static ActionConditions AddCall(this HelipadPanel panel, Piece desk)
    {
        Switch inSight = desk.Switch();
        foreach (ActionTransform flight in panel.flyingAnimations)
        {
            ActionModuleTransform way = flight.m_transform;
            way.ExecuteStarted = new();
            way.ExecuteEnded = new();
            way.Halted = new();
            way.ExecuteStarted.Wire(inSight.State.Execute);
            way.ExecuteEnded.Wire(inSight.State.Revert);
            way.Halted.Wire(inSight.State.Revert);
        }
        ActionSpriteAnimator progress = panel.helicopterFlyingProgressDisplay;
        ActionConditions call = inSight.State.GameObject.AddComponent<ActionConditions>();
        call.AddCase(Switch.IsOn.Yes).executeEvents!.Wire(progress.Pause, progress.Revert);
        call.AddCase(Switch.IsOn.No).executeEvents!.Wire(panel.StartLanding);
        return call;
    }

    /// <summary>They blink from a lift-off to the landing.</summary>
    private static ActionSpriteAnimator AddLamps(this Piece rim)
    {
        ActionSpriteAnimator lamps = rim.AddFilm(0.1f, HelipadLightsOff, HelipadLights1);
        Piece lit = rim.Thing("Blinking").Glowing();
        Piece light = lit.Put(HelipadLights1);
        Switch blinking = rim.Switch().Shows(lit).Flickers(light, 0.45f, HelipadLights1, HelipadLights2);
        lamps.animationExecute.Wire(blinking.State.Execute);
        lamps.animationRevert.Wire(blinking.State.Revert);
        return lamps;
    }
}
