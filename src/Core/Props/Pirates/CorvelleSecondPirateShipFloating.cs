using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A pirate ship that flies. A tap on its wheel lifts it up, and it sails to the other end of its way and settles. The ship
/// stays where it is; the sea goes.
/// </summary>
[Saved]
public class CorvelleSecondPirateShipFloating : Prop
{
    private const float CLIMBS_FOR = 1 / 0.6f; // seconds
    private const float SAILS_FOR = 10; // seconds
    private const float NEARLY = 0.01f; // units
    private const float NEARER = 2; // so much further than the horizon sinks all that is near

    public Transform background = null!;
    public Clickable wheel = null!;
    // How far it moves at the start; its height at rest.
    public float upFloat;
    public float downFloat;
    // Its x at the two ends of the way.
    public float maxRight;
    public float maxLeft;
    public GameObject? roomNavigator; // leads off the ship, only from the right end
    public bool goingLeft; // next time
    public ActionSpriteAnimator? wheelAnimator;
    public ShipStates shipState;

    private ActionAudioControl? sailSound;

    /// <summary>
    /// Holds all that stands or floats in the sea around, and sinks with it. It is set at every visit, before anything wakes: the
    /// last one may have ended in mid-air.
    /// </summary>
    public Transform? NearSea
    {
        get;
        set
        {
            field = value;
            value?.LocalY = 0;
        }
    }

    public enum ShipStates { standing = 0, goingUp = 1, goingDown = 2, goingLeft = 3, goingRight = 4 }

    // It may have been left in mid-air.
    protected override void Start()
    {
        WhenTapped(wheel, Steer);
        shipState = ShipStates.standing;
        sailSound = GetComponent<ActionAudioControl>();
        sailSound?.Revert();
        wheelAnimator?.Pause();
        background.LocalY = downFloat;
        OpenWayOff();
    }

    private void Steer()
    {
        if (shipState == ShipStates.goingDown) return;
        StopAllRoutines();
        StartRoutine(shipState == ShipStates.standing ? FloatUp() : FloatDown());
    }

    private IEnumerator FloatUp()
    {
        sailSound?.Execute();
        shipState = ShipStates.goingUp;
        wheelAnimator?.Execute();
        roomNavigator.OrNone()?.IsActiveSelf = false;
        yield return Move(background.LocalXY + new Vector2(0, upFloat), CLIMBS_FOR);
        wheelAnimator?.Pause();
        StartRoutine(goingLeft ? MoveLeft() : MoveRight());
    }

    private IEnumerator MoveLeft()
    {
        shipState = ShipStates.goingLeft;
        yield return Move(background.LocalXY with { X = maxLeft }, SAILS_FOR);
        goingLeft = false;
        StartRoutine(FloatDown());
    }

    private IEnumerator MoveRight()
    {
        shipState = ShipStates.goingRight;
        yield return Move(background.LocalXY with { X = maxRight }, SAILS_FOR);
        goingLeft = true;
        StartRoutine(FloatDown());
        roomNavigator.OrNone()?.IsActiveSelf = true;
    }

    private IEnumerator FloatDown()
    {
        shipState = ShipStates.goingDown;
        wheelAnimator?.Execute();
        yield return Move(background.LocalXY with { Y = downFloat }, CLIMBS_FOR);
        wheelAnimator?.Pause();
        shipState = ShipStates.standing;
        sailSound?.Revert();
        OpenWayOff(); // also if it was called back before it had sailed at all
    }

    private void OpenWayOff()
    {
        if (MathF.Abs(background.LocalX - maxRight) < NEARLY) roomNavigator.OrNone()?.IsActiveSelf = true;
    }

    private IEnumerator Move(Vector2 end, float seconds)
    {
        Vector2 begin = background.LocalXY;
        return Progress.Over(seconds, way => MoveSea(Vector2.Lerp(begin, end, way)));
    }

    private void MoveSea(Vector2 place)
    {
        background.LocalXY = place;
        NearSea?.LocalY = NEARER * (place.Y - downFloat);
    }
}
