using static Content.Pictures.Roof;

namespace Content.Vehicles;

/// <summary>
/// A pad with a big helicopter, and its desk. The desk's lever or a tap on the helicopter sends it round the place. The lever, or a tap
/// on the empty pad, calls it back.
/// </summary>
public static class Helipads
{
    private const float OUT_OF_SIGHT = 950; // pixels above the pad
    private const float RISE_SECONDS = 3;
    private const float LANDING_SECONDS = 1.9f; // less than the two seconds for which the lever sleeps
    private const float FLIGHT_SECONDS = 3.6f;
    private const float FLIGHT_INTERVAL = 3.9f; // seconds from the start of one flight to the start of the next

    // Sorting orders. Whatever stands on the floor is in front of both.
    private const int BEFORE_THE_TOWN = 4900;
    private const int BEFORE_THE_WALL = 5900;

    /// <summary>Where the desk puts the helicopter when it lands, in units from the helicopter's parent.</summary>
    private static readonly Vector2 _restingPlace = new(2.23f, 3.52f);

    private static readonly Flight[] _flights =
    [
        new(FromX: -1500, FromY: -330, ToX: 1500, ToY: -430, Scale: 0.7f, BEFORE_THE_WALL),
        new(FromX: 1150, FromY: -520, ToX: -1150, ToY: -560, Scale: -0.26f, BEFORE_THE_TOWN),
        new(FromX: 1500, FromY: -420, ToX: -1500, ToY: -300, Scale: -0.85f, BEFORE_THE_WALL),
        new(FromX: -1250, FromY: -440, ToX: 1250, ToY: -600, Scale: 0.42f, BEFORE_THE_TOWN),
    ];

    /// <param name="x">The middle of the pad.</param>
    internal static BigHelicopter AddHelipad(this Stage room, float x, float y, float deskX, float deskY)
    {
        Piece pad = room.Thing("Helipad", x, y).Layers(Helipad);
        Piece shadow = pad.Thing("Shadow").Shadow(250, 10, x: 20);
        BigHelicopter helicopter = room.AddHelicopter(pad, y);

        Piece desk = room.Stand("Helicopter desk", deskX, deskY, shadow: 160).Scaled(1.2f).Layers(Panel); // large, for small fingers
        desk.TouchArea(0, -90, width: 310, height: 170).Answers(Sounds.Tap.Metal);
        HelipadPanel panel = desk.Add<HelipadPanel>();
        Switch away = desk.Switch().Hides(shadow).Tilts(helicopter.Body, degrees: 4, seconds: 1);
        Switch rotor = panel.AddRotorButton(desk);
        helicopter.AddRotors(rotor);
        panel.AddLamps(desk, away);
        panel.AddPaintShop(desk, helicopter, away);
        panel.SetUpFlights(helicopter.Root);
        Piece rim = pad.Thing("Rim");
        panel.ConnectLiftOffAndLanding(away, rotor, rim);
        panel.ConnectLeverAndTaps(away, pad, rim, helicopter.Body);
        return helicopter;
    }

    private static BigHelicopter AddHelicopter(this Stage room, Piece pad, float padY)
    {
        Vector2 landingPlace = pad.Transform.LocalXY + Board.Offset(20, 10);
        Piece air = room.Joint("Air").MovedTo(landingPlace - _restingPlace);
        var helicopter = new BigHelicopter(air.Thing("Helicopter").MovedTo(_restingPlace).AtDepth(padY + 10).IgnoredByLamps());

        // Nothing comes to lie on the floor behind the helicopter, where nobody would see it.
        room.Ground.LeaveGap(Rect.FromCorners(landingPlace - new Vector2(3.3f, 0.06f), landingPlace + new Vector2(3.3f, 2)));
        return helicopter;
    }

    private static void SetUpFlights(this HelipadPanel panel, Piece helicopter)
    {
        panel.bigHelicopter = helicopter.Transform;
        panel.waitBetweenAnimations = FLIGHT_INTERVAL;
        panel.liftOffStartPosition = _restingPlace;
        panel.landingStartPosition = _restingPlace + Board.Offset(0, -OUT_OF_SIGHT);
        panel.liftOffAnimation = Motions.Slide(helicopter, Board.Offset(0, -OUT_OF_SIGHT), RISE_SECONDS, EaseType.EaseIn);
        panel.landingAnimation = Motions.Slide(helicopter, Vector2.Zero, LANDING_SECONDS, EaseType.EaseOut);

        panel.flyingAnimations = new ActionTransform[_flights.Length];
        foreach ((int i, Flight flight) in _flights.Index())
            panel.flyingAnimations[i] = Motions.Slide(helicopter, Board.Offset(flight.ToX, flight.ToY), FLIGHT_SECONDS, EaseType.Linear);
        panel.flyingAnimationStartPositions =
            [.. _flights.Select(flight => _restingPlace + Board.Offset(flight.FromX, flight.FromY))];
        panel.flyingAnimationStartScale = [.. _flights.Select(flight => new Vector2(flight.Scale, MathF.Abs(flight.Scale)))];
        panel.flyingAnimationSorting = [.. _flights.Select(flight => flight.SortingOrder)];
    }

    /// <summary>Keeps the switch, the lamps round the pad, the lever and the rotor in step with the helicopter.</summary>
    private static void ConnectLiftOffAndLanding(this HelipadPanel panel, Switch away, Switch rotor, Piece rim)
    {
        Piece desk = away.Owner;
        panel.helipadAnimation = rim.AddLamps();
        panel.liftOffAnimation.m_transform.ExecuteStarted = new();
        panel.landingAnimation.m_transform.ExecuteEnded = new();
        desk.When(panel.liftOffAnimation.m_transform.ExecuteStarted).TurnsOn(away)
            .Does(panel.helipadAnimation.Execute, panel.DisableLiftOff);

        // After a load and before a save, the desk puts the helicopter on its pad as well.
        ActionConditions changesAway = away.OnlyChanges();
        desk.When(panel.landingAnimation.m_transform.ExecuteEnded).Does(changesAway.Revert, panel.EnableLiftOff);
        desk.AfterLoad().Does(changesAway.Revert, panel.EnableLiftOff);
        desk.BeforeSave().Does(changesAway.Revert, panel.EnableLiftOff);
        away.TurnedOff.Does(rotor.OnlyChanges().Revert);
    }

    /// <summary>Adds the lever, and lets taps on the helicopter and on the empty pad do what the lever does.</summary>
    private static void ConnectLeverAndTaps(this HelipadPanel panel, Switch away, Piece pad, Piece rim, Piece helicopter)
    {
        Piece desk = away.Owner;
        Moment pulled = panel.AddLever(desk);
        ActionConditions lever = desk.Add<ActionConditions>();
        ActionConditions call = panel.AddCall(desk);
        FlagQuestion isHere = When.Member((HelipadPanel it) => it.isOnGround).OfSource;
        lever.If(isHere.Yes, panel.flyAwayLever.Execute, panel.leverLightMask.Execute, panel.LiftOff);
        lever.If(isHere.No, panel.flyAwayLever.Revert, panel.leverLightMask.Revert, call.Execute);
        pulled.Does(lever.Execute);

        // A tap on the helicopter sends it off, but does not call it back in mid-flight.
        ActionConditions start = away.State.GameObject.AddComponent<ActionConditions>();
        start.If(Switch.IsOn.No, lever.Execute);
        helicopter.Tapped().Does(start.Execute);

        ActionTransform swelling = Motions.Grow(rim, factor: 1.06f, seconds: 0.5f); // it shrinks again once the helicopter is back
        pad.TouchArea(0, 0, width: 780, height: 110).Pressed().Sounds(Sounds.Helicopter.Called).Does(swelling.Execute, lever.Execute);
        panel.changeToGolfLever = pad.Clickable.clickableCollider;
        panel.changeToGolfLever.IsEnabled = false;
    }

    /// <summary>Adds what calls the helicopter back. It ends a flight that is in sight before it lands, and else lands at once.</summary>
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
        call.If(Switch.IsOn.Yes, progress.Pause, progress.Revert);
        call.If(Switch.IsOn.No, panel.StartLanding);
        return call;
    }

    /// <summary>Adds the lamps round the pad, which blink from the lift-off to the landing.</summary>
    private static ActionSpriteAnimator AddLamps(this Piece rim)
    {
        ActionSpriteAnimator lamps = rim.AddFilm(secondsEach: 0.1f, HelipadLightsOff, HelipadLights1);
        Piece lit = rim.Thing("Blinking").Glowing();
        Piece light = lit.Put(HelipadLights1);
        Switch blinking = rim.Switch().Shows(lit).Flickers(light, secondsEach: 0.45f, HelipadLights1, HelipadLights2);
        lamps.animationExecute.Wire(blinking.State.Execute);
        lamps.animationRevert.Wire(blinking.State.Revert);
        return lamps;
    }

    /// <summary>One flight past the place, in pixels from where the helicopter lands.</summary>
    /// <param name="Scale">The helicopter's size. It faces left if this is negative.</param>
    private sealed record Flight(float FromX, float FromY, float ToX, float ToY, float Scale, int SortingOrder);
}
