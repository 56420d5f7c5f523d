using Framework.Actions;

namespace Framework.Custom;

/// <summary>A winch: its crank follows the finger around, and winds a basket up or down on its rope.</summary>
[Saved]
public class Talloway1RopeHandler : Prop
{
    // Local units.
    private const float STEP = 0.08f;
    private const float LOWEST = -8.44f;
    private const float HIGHEST = -0.42f;
    private const float ROPE_SCALE = 1.1f; // for each unit that it reaches
    private const float SOUND_EVERY = 5.33f; // seconds
    private const float CRANK_POINTS_UP = 90; // degrees

    public Clickable clickable = null!; // the crank
    public Transform rope = null!;
    public Transform lever = null!;
    public Transform basket = null!;
    public bool goingRight; // clockwise, down; only the save format asks for it
    public ActionAudioControl soundAc = null!;

    private float practicalRotation;
    private float oldRot;
    private float rot;
    private float oldTime;

    protected override void Start()
    {
        WhenHeld(clickable, Turn);
        WhenReleased(clickable, _ => Silence());
    }

    private void Turn(Vector2 finger)
    {
        oldRot = lever.LocalAngle;
        Vector2 arm = finger - lever.PositionXY;
        lever.Angle = float.RadiansToDegrees(MathF.Atan2(arm.Y, arm.X)) - CRANK_POINTS_UP;
        rot = lever.LocalAngle;
        practicalRotation = Maths.DeltaAngle(oldRot, rot); // the short way, also past the full turn
        if (practicalRotation == 0) Silence();
        else Wind(practicalRotation < 0);
    }

    private void Wind(bool clockwise)
    {
        if (Time.Now > oldTime)
        {
            soundAc.Execute();
            oldTime = Time.Now + SOUND_EVERY;
        }
        goingRight = clockwise;
        float y = basket.LocalY + (clockwise ? -STEP : STEP);
        basket.LocalPosition = new Vector3(basket.LocalX, Math.Clamp(y, LOWEST, HIGHEST), 0);
        float reach = Vector3.Distance(rope.Position, basket.Position);
        rope.LocalScale = rope.LocalScale with { Y = ROPE_SCALE * reach };
    }

    private void Silence()
    {
        soundAc.Revert();
        oldTime = 0;
    }
}
