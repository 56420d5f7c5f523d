using static Content.Pictures.Roof;

namespace Content.Vehicles;

/// <summary>
/// A pad with a big helicopter, and the desk beside it. The desk's lever or a tap on the helicopter sends the helicopter off, which then
/// flies past the place again and again. The lever or a tap on the empty pad calls it back. <see cref="HelipadPanel"/> flies it.
/// </summary>
/// <remarks>
/// A trip has these steps. The panel begins each, and the methods below wire what else happens.
/// <list type="number">
/// <item>Lift-off. A switch called "away" goes on, the lamps round the pad blink, and the lever is disabled.</item>
/// <item>Flights past the place. During each of them, a switch called "in sight" is on.</item>
/// <item>The call back. If the helicopter is in sight, it ends its flight first. Otherwise, it comes down at once.</item>
/// <item>Landing. At its end, "away" goes off, and the rotor stops.</item>
/// </list>
/// A load or a save in the middle of a trip puts the helicopter on its pad at once.
/// </remarks>
public static class Helipads
{
    private const float HALF_LENGTH = 3.3f; // units: half the length of the helicopter's body
    private const float OUT_OF_SIGHT = 950; // pixels above the pad
    private const float RISE_SECONDS = 3;
    private const float LANDING_SECONDS = 1.9f; // HelipadPanel enables the lever after two seconds, when the landing must be over
    private const float FLIGHT_SECONDS = 3.6f; // for one flight past the place
    private const float FLIGHT_INTERVAL = 3.9f; // seconds from the start of one flight to the start of the next

    // Sorting orders. Whatever stands on the floor is in front of both.
    private const int BEFORE_THE_TOWN = 4900;
    private const int BEFORE_THE_WALL = 5900;

    /// <summary>The ways past the place, of which one is chosen at random each time.</summary>
    private static readonly Flight[] _flights =
    [
        new(FromX: -1500, FromY: -330, ToX: 1500, ToY: -430, Scale: 0.7f, BEFORE_THE_WALL),
        new(FromX: 1150, FromY: -520, ToX: -1150, ToY: -560, Scale: -0.26f, BEFORE_THE_TOWN),
        new(FromX: 1500, FromY: -420, ToX: -1500, ToY: -300, Scale: -0.85f, BEFORE_THE_WALL),
        new(FromX: -1250, FromY: -440, ToX: 1250, ToY: -600, Scale: 0.42f, BEFORE_THE_TOWN),
    ];

    /// <summary>Adds the pad with its helicopter, and the desk.</summary>
    /// <param name="x">With <paramref name="y"/>, the middle of the pad.</param>
    /// <param name="deskX">With <paramref name="deskY"/>, the foot of the desk.</param>
    internal static BigHelicopter AddHelipad(this Stage room, float x, float y, float deskX, float deskY)
    {
        Piece pad = room.AddGroup("Helipad", x, y).Layers(Helipad);
        Piece shadow = pad.AddGroup("Shadow").CastsShadow(radiusX: 250, radiusY: 10, x: 20);
        BigHelicopter helicopter = room.AddHelicopter(pad, y);

        // The desk is drawn larger than its pictures are, so that small fingers hit its buttons.
        Piece desk = room.AddFurniture("Helicopter desk", deskX, deskY, shadowRadius: 160).Scaled(1.2f).Layers(Panel);
        desk.TouchArea(0, -90, width: 310, height: 170).WobblesWhenPressed(Sounds.Tap.Metal);
        HelipadPanel panel = desk.Add<HelipadPanel>();

        Switch away = desk.AddSwitch().Hides(shadow).Tilts(helicopter.Body, degrees: 4, seconds: 1);
        Switch rotor = panel.AddRotorButton(desk);
        helicopter.AddRotors(rotor);
        panel.AddLamps(desk, away);
        panel.AddPaintShop(desk, helicopter, away);

        // The order matters: ConnectLiftOffAndLanding and ConnectLever use the movements that AddFlights adds. ConnectLever also uses the
        // display of the trip, which panel.AddLamps has added.
        panel.AddFlights(helicopter.Root);
        Piece rim = pad.AddGroup("Rim"); // gets the lamps round the pad
        panel.ConnectLiftOffAndLanding(away, rotor, rim);

        ActionConditions moveLever = panel.ConnectLever(desk);
        helicopter.Body.SendsOffWhenTapped(away, moveLever);
        panel.CallsBackWhenTouched(pad, rim, moveLever);
        return helicopter;
    }

    /// <summary>Adds the helicopter, which stands on its pad.</summary>
    private static BigHelicopter AddHelicopter(this Stage room, Piece pad, float padY)
    {
        const float IN_FRONT = 10; // pixels by which the helicopter stands in front of the middle of the pad

        Vector2 landingPlace = pad.Transform.LocalXY + Board.Offset(20, IN_FRONT);

        // HelipadPanel always puts the helicopter at the same place in its parent. So the parent is moved to where this fits the pad.
        Piece air = room.AddPivot("Air").MovedTo(landingPlace - HelipadPanel.RestingPosition);
        Piece root = air.AddGroup("Helicopter").MovedTo(HelipadPanel.RestingPosition).DrawnAsIfAtY(padY + IN_FRONT).IgnoredByLamps();
        var helicopter = new BigHelicopter(root);
        room.Ground.LeaveGapBehindHelicopter(landingPlace, HALF_LENGTH);
        return helicopter;
    }

    /// <summary>Keeps things from coming to lie on the floor behind a helicopter, where nobody would see them.</summary>
    /// <param name="landingPlace">The foot of the helicopter, in units from the lower left corner of the place.</param>
    /// <param name="halfLength">Half the length of the helicopter's body, in units.</param>
    internal static void LeaveGapBehindHelicopter(this Ground ground, Vector2 landingPlace, float halfLength)
    {
        var frontLeft = new Vector2(-halfLength, -0.06f);
        var backRight = new Vector2(halfLength, 2);
        ground.LeaveGap(Rect.FromCorners(landingPlace + frontLeft, landingPlace + backRight));
    }

    /// <summary>Adds the actions that move the helicopter: up, past the place, and down.</summary>
    private static void AddFlights(this HelipadPanel panel, Piece helicopter)
    {
        panel.bigHelicopter = helicopter.Transform;
        panel.waitBetweenAnimations = FLIGHT_INTERVAL;
        panel.liftOffStartPosition = HelipadPanel.RestingPosition;
        panel.landingStartPosition = HelipadPanel.RestingPosition + Board.Offset(0, -OUT_OF_SIGHT);
        panel.liftOffAnimation = Motions.Slide(helicopter, Board.Offset(0, -OUT_OF_SIGHT), RISE_SECONDS, EaseType.EaseIn);

        // The panel puts the helicopter high above the pad before this slide, which ends where the helicopter stands now.
        panel.landingAnimation = Motions.SlideHome(helicopter, LANDING_SECONDS, EaseType.EaseOut);

        panel.flyingAnimations = new ActionTransform[_flights.Length];
        foreach ((int i, Flight flight) in _flights.Index())
            panel.flyingAnimations[i] = Motions.Slide(helicopter, Board.Offset(flight.ToX, flight.ToY), FLIGHT_SECONDS, EaseType.Linear);
        panel.flyingAnimationStartPositions =
            [.. _flights.Select(flight => HelipadPanel.RestingPosition + Board.Offset(flight.FromX, flight.FromY))];
        panel.flyingAnimationStartScale = [.. _flights.Select(flight => new Vector2(flight.Scale, MathF.Abs(flight.Scale)))];
        panel.flyingAnimationSorting = [.. _flights.Select(flight => flight.SortingOrder)];
    }

    /// <summary>Turns "away" on at the lift-off, with the lamps round the pad, and off again when the helicopter is back.</summary>
    private static void ConnectLiftOffAndLanding(this HelipadPanel panel, Switch away, Switch rotor, Piece rim)
    {
        Piece desk = away.Owner;
        panel.helipadAnimation = rim.AddLamps();
        desk.WhenStarted(panel.liftOffAnimation.m_transform).TurnsOn(away).Does(panel.helipadAnimation.Execute, panel.DisableLiftOff);

        ActionConditions changeAway = away.AddIdempotentAction(); // at a load or a save, "away" is mostly off already
        EndTrip(desk.WhenEnded(panel.landingAnimation.m_transform));
        EndTrip(desk.AfterLoad());
        EndTrip(desk.BeforeSave());
        away.TurnedOff.Does(rotor.AddIdempotentAction().Revert); // the child may have stopped the rotor already

        void EndTrip(Moment isBack) => isBack.Does(changeAway.Revert, panel.EnableLiftOff);
    }

    /// <summary>Adds the lever, which sends the helicopter off or calls it back.</summary>
    /// <returns>The action that does all that a pull at the lever does.</returns>
    private static ActionConditions ConnectLever(this HelipadPanel panel, Piece desk)
    {
        Moment pulled = panel.AddLever(desk);
        ActionConditions moveLever = desk.Add<ActionConditions>();
        ActionConditions callBack = panel.AddCallBack(desk);
        FlagQuestion isHere = When.Member((HelipadPanel it) => it.isOnGround).OfSource;
        moveLever.If(isHere.Yes, panel.flyAwayLever.Execute, panel.leverLightMask.Execute, panel.LiftOff);
        moveLever.If(isHere.No, panel.flyAwayLever.Revert, panel.leverLightMask.Revert, callBack.Execute);
        pulled.Does(moveLever.Execute);
        return moveLever;
    }

    /// <summary>Lets a tap on the waiting helicopter send it off. A tap on the flying one does not call it back.</summary>
    private static void SendsOffWhenTapped(this Piece helicopter, Switch away, ActionConditions moveLever)
    {
        ActionConditions start = away.AddConditions();
        start.If(Switch.IsOn.No, moveLever.Execute);
        helicopter.Tapped().Does(start.Execute);
    }

    /// <summary>
    /// Lets a touch on the empty pad call the helicopter back. The rim swells until the landing. HelipadPanel then reverts the first
    /// movement that it finds on the pad or its parts, so the rim has to be a part of the pad.
    /// </summary>
    private static void CallsBackWhenTouched(this HelipadPanel panel, Piece pad, Piece rim, ActionConditions moveLever)
    {
        ActionTransform swelling = Motions.Grow(rim, factor: 1.06f, seconds: 0.5f);
        pad.TouchArea(0, 0, width: 780, height: 110).Pressed().Sounds(Sounds.Helicopter.Called).Does(swelling.Execute, moveLever.Execute);
        Collider2D padTouchArea = pad.Clickable.clickableCollider;
        padTouchArea.IsEnabled = false;
        panel.changeToGolfLever = padTouchArea; // a saved name: HelipadPanel enables this area while the helicopter is away
    }

    /// <summary>
    /// Adds the action that calls the helicopter back. If the helicopter is just flying past, that flight ends before it lands. Between two
    /// flights, it lands at once.
    /// </summary>
    private static ActionConditions AddCallBack(this HelipadPanel panel, Piece desk)
    {
        Switch inSight = desk.AddSwitch();
        foreach (ActionTransform flight in panel.flyingAnimations)
        {
            ActionModuleTransform way = flight.m_transform;
            desk.WhenStarted(way).TurnsOn(inSight);
            desk.WhenEnded(way).TurnsOff(inSight);
            desk.When(way.Halted ??= new()).TurnsOff(inSight);
        }

        // HelipadPanel lands after the present flight if the display of the trip was reverted. The display then runs backwards. It has to
        // be paused first, because a revert doesn't turn a running display round.
        ActionSpriteAnimator tripDisplay = panel.helicopterFlyingProgressDisplay;
        ActionConditions callBack = inSight.AddConditions();
        callBack.If(Switch.IsOn.Yes, tripDisplay.Pause, tripDisplay.Revert);
        callBack.If(Switch.IsOn.No, panel.StartLanding);
        return callBack;
    }

    /// <summary>Adds the lamps round the pad, which blink from the lift-off to the landing.</summary>
    private static ActionSpriteAnimator AddLamps(this Piece rim)
    {
        ActionSpriteAnimator lamps = rim.AddAnimatedPicture(secondsEach: 0.1f, HelipadLightsOff, HelipadLights1);
        Piece lit = rim.AddGroup("Blinking").Glowing();
        Piece light = lit.Put(HelipadLights1);
        Switch blinking = rim.AddSwitch().Shows(lit).Animates(light, secondsEach: 0.45f, HelipadLights1, HelipadLights2);
        lamps.animationExecute.Wire(blinking.State.Execute);
        lamps.animationRevert.Wire(blinking.State.Revert);
        return lamps;
    }

    /// <summary>One flight past the place, in pixels from where the helicopter lands.</summary>
    /// <param name="Scale">The helicopter's size: 1 is that on its pad. With a negative size, it faces left.</param>
    private sealed record Flight(float FromX, float FromY, float ToX, float ToY, float Scale, int SortingOrder);
}
