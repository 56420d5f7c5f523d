using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A flying pirate ship. A tap on its wheel lifts the ship up and lets it sail to the other end of its way, where it comes down again. The
/// ship itself stays where it is on the screen: the sea moves instead.
/// </summary>
[Saved]
public class CorvelleSecondPirateShipFloating : Prop
{
    private const float CLIMB_SECONDS = 1 / 0.6f; // about 1.67: for the way up, and again for the way down
    private const float SAIL_SECONDS = 10;
    private const float TOLERANCE = 0.01f; // units by which the sea may be off when the ship is at an end of its way
    private const float NEAR_SEA_FACTOR = 2; // things near the ship sink twice as far as the sea behind the ship

    public Transform background = null!; // the sea, with all that moves past the ship
    public Clickable wheel = null!;

    // Local positions and distances of the background, in units. The ship itself doesn't move.
    public float upFloat; // how far the background moves when the ship climbs; below 0, because the sea sinks
    public float downFloat; // the background's y while the ship lies in the water
    public float maxRight; // the background's x when the ship is at the right end of its way
    public float maxLeft; // the background's x when the ship is at the left end of its way

    public GameObject? roomNavigator; // the way off the ship, which is open only at the right end
    public bool goingLeft; // whether the next voyage goes to the left end
    public ActionSpriteAnimator? wheelAnimator;
    public ShipStates shipState;

    private ActionAudioControl? _sailSound;
    private Transform? _nearSea; // holds everything that stands or floats in the sea near the ship

    public enum ShipStates { standing = 0, goingUp = 1, goingDown = 2, goingLeft = 3, goingRight = 4 }

    protected override void Start()
    {
        WhenTapped(wheel, Steer);

        // The room may have been saved while the ship was in the air.
        shipState = ShipStates.standing;
        _sailSound = GetComponent<ActionAudioControl>();
        _sailSound?.Revert();
        wheelAnimator?.Pause();
        background.LocalY = downFloat;
        OpenWayOffAtRightEnd();
    }

    /// <summary>
    /// Lets everything that stands or floats in the sea near the ship sink together with the sea. Call this at every visit before the room
    /// wakes: the last visit may have ended while the ship was in the air, and this puts everything back to its height in the water.
    /// </summary>
    /// <param name="nearSea">Holds all these things.</param>
    public void SinkWithSea(Transform nearSea)
    {
        _nearSea = nearSea;
        nearSea.LocalY = 0;
    }

    /// <summary>Answers a tap on the wheel: a ship in the water takes off, and one in the air comes down where it is.</summary>
    private void Steer()
    {
        if (shipState == ShipStates.goingDown) return;
        StopAllRoutines();
        StartRoutine(shipState == ShipStates.standing ? IE_TakeOff() : IE_ComeDown());
    }

    private IEnumerator IE_TakeOff()
    {
        _sailSound?.Execute();
        shipState = ShipStates.goingUp;
        wheelAnimator?.Execute();
        roomNavigator.OrNone()?.IsActiveSelf = false;
        yield return MoveSeaTo(background.LocalXY + new Vector2(0, upFloat), CLIMB_SECONDS);
        wheelAnimator?.Pause();
        StartRoutine(IE_Sail());
    }

    private IEnumerator IE_Sail()
    {
        shipState = goingLeft ? ShipStates.goingLeft : ShipStates.goingRight;
        yield return MoveSeaTo(background.LocalXY with { X = goingLeft ? maxLeft : maxRight }, SAIL_SECONDS);
        goingLeft = !goingLeft; // the next voyage leads back
        StartRoutine(IE_ComeDown());
        OpenWayOffAtRightEnd(); // nobody has to wait until the ship is down
    }

    private IEnumerator IE_ComeDown()
    {
        shipState = ShipStates.goingDown;
        wheelAnimator?.Execute();
        yield return MoveSeaTo(background.LocalXY with { Y = downFloat }, CLIMB_SECONDS);
        wheelAnimator?.Pause();
        shipState = ShipStates.standing;
        _sailSound?.Revert();
        OpenWayOffAtRightEnd(); // the ship may have been called down before it left the right end
    }

    private void OpenWayOffAtRightEnd()
    {
        if (MathF.Abs(background.LocalX - maxRight) < TOLERANCE) roomNavigator.OrNone()?.IsActiveSelf = true;
    }

    /// <summary>Moves everything but the ship.</summary>
    private IEnumerator MoveSeaTo(Vector2 end, float seconds)
    {
        Vector2 begin = background.LocalXY;
        return Progress.Over(seconds, share => PlaceSea(Vector2.Lerp(begin, end, share)));
    }

    private void PlaceSea(Vector2 position)
    {
        background.LocalXY = position;
        _nearSea?.LocalY = NEAR_SEA_FACTOR * (position.Y - downFloat);
    }
}
