using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A winch. A finger turns its crank clockwise to lower a basket on a rope, and the other way round to pull the basket up. The class's name
/// is saved.
/// </summary>
[Saved]
public class Talloway1RopeHandler : Prop
{
    /// <summary>The rope's scale for each unit of its length. Its picture is a little shorter than a unit.</summary>
    public const float ROPE_SCALE_PER_UNIT = 1.1f;

    // In the basket's own units, from the pulley.
    private const float BASKET_STEP = 0.08f; // for each frame in which the crank turns
    private const float LOWEST_BASKET_Y = -8.44f;
    private const float HIGHEST_BASKET_Y = -0.42f;

    private const float SECONDS_BETWEEN_SOUNDS = 5.33f; // while the crank turns
    private const float CRANK_POINTS_UP = 90; // degrees: the crank's picture points up, while an angle of 0 points right

    public Clickable clickable = null!; // takes the touches on the crank
    public Transform rope = null!;
    public Transform lever = null!; // the crank
    public Transform basket = null!;
    public bool goingRight; // whether the crank was turned clockwise last; only the save format needs this
    public ActionAudioControl soundAc = null!;

    private float _nextSoundTime;

    protected override void Start()
    {
        WhileHeld(clickable, TurnCrank);
        WhenReleased(clickable, _ => StopSound());
    }

    private void TurnCrank(Vector2 finger)
    {
        float oldAngle = lever.LocalAngle;
        Vector2 toFinger = finger - lever.PositionXY;
        float fingerAngle = float.RadiansToDegrees(MathF.Atan2(toFinger.Y, toFinger.X));
        lever.Angle = fingerAngle - CRANK_POINTS_UP;

        float turnedBy = Maths.DeltaAngle(oldAngle, lever.LocalAngle); // degrees, counter-clockwise
        if (turnedBy == 0) StopSound();
        else MoveBasket(isGoingDown: turnedBy < 0);
    }

    private void MoveBasket(bool isGoingDown)
    {
        if (Time.Now > _nextSoundTime)
        {
            soundAc.Execute();
            _nextSoundTime = Time.Now + SECONDS_BETWEEN_SOUNDS;
        }
        goingRight = isGoingDown;
        float y = basket.LocalY + (isGoingDown ? -BASKET_STEP : BASKET_STEP);
        basket.LocalPosition = new Vector3(basket.LocalX, Math.Clamp(y, LOWEST_BASKET_Y, HIGHEST_BASKET_Y), 0);
        float ropeLength = Vector3.Distance(rope.Position, basket.Position);
        rope.LocalScale = rope.LocalScale with { Y = ROPE_SCALE_PER_UNIT * ropeLength };
    }

    private void StopSound()
    {
        soundAc.Revert();
        _nextSoundTime = 0; // the next turn sounds at once
    }
}
