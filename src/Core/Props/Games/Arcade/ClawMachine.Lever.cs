namespace Framework.Custom;

// The lever, which moves the claw to the left or right for as long as a finger holds it on that side.
public partial class ClawMachine
{
    private const float LEVER_TILT = 40; // degrees
    private const int LEFT = -1;
    private const int RIGHT = 1;
    private const int NEITHER = 0;

    private Collider2D _leverCollider = null!; // disabled during a game
    private Transform _stick = null!; // the part of the lever that tilts
    private int _blockedSide; // the side to which the lever can't move the claw, which has reached that end

    private void StartLever()
    {
        _leverCollider = clawMovingArm.clickableCollider;
        _stick = clawMovingArm.Transform.GetChild(0);
        WhenPressed(clawMovingArm, clawMovingLoopSound.Execute);
        WhileHeld(clawMovingArm, MoveLever);
        WhenReleased(clawMovingArm, _ => LetLeverGo());
        LetLeverGo();
    }

    private void MoveLever(Vector2 finger)
    {
        if (!_leverCollider.IsEnabled) return; // a second finger has pressed the button, and the claw goes down
        float leverX = clawMovingArm.Transform.X;
        if (finger.X < leverX) MoveClaw(LEFT);
        else if (finger.X > leverX) MoveClaw(RIGHT);
    }

    /// <summary>Tilts the lever to one side, and moves the claw a step to that side, if it hasn't reached the end there.</summary>
    private void MoveClaw(int side)
    {
        _stick.LocalAngle = -side * LEVER_TILT;
        if (side == _blockedSide) return;

        float endX = side == LEFT ? minMaxClawXPosition.X : minMaxClawXPosition.Y;
        bool isAtEnd = side == LEFT ? claw.LocalX <= endX : claw.LocalX >= endX;
        if (isAtEnd)
        {
            claw.LocalPosition = new Vector3(endX, claw.LocalY, 0); // the last step may have gone too far
            _blockedSide = side;
        }
        else
        {
            _return?.Kill();
            claw.Position += claw.Right * (side * moveSpeed);
            _blockedSide = NEITHER;
        }
    }

    private void LetLeverGo()
    {
        clawMovingLoopSound.Revert();
        _stick.LocalAngle = 0;
    }
}
