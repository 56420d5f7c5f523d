namespace Framework.Custom;

// The lever, which moves the claw to the left or right for as long as a finger holds it on that side.
public partial class ClawMachine
{
    private const float LEVER_TILT = 40; // degrees

    private Collider2D _leverCollider = null!; // disabled during a game
    private Transform _stick = null!; // the part of the lever that tilts

    private enum Side { Left = -1, Right = 1 }

    private void StartLever()
    {
        _leverCollider = clawMovingArm.clickableCollider;
        _stick = clawMovingArm.Transform.GetChild(0);
        WhenPressed(clawMovingArm, clawMovingLoopSound.Execute);
        WhileHeld(clawMovingArm, MoveLever);
        WhenReleased(clawMovingArm, _ => LetLeverGo());
        LetLeverGo(); // the room may have been saved while a finger held the lever
    }

    private void MoveLever(Vector2 finger)
    {
        if (!_leverCollider.IsEnabled) return; // a second finger has pressed the button, and the claw goes down
        float leverX = clawMovingArm.Transform.X;
        if (finger.X == leverX) return;
        Side side = finger.X < leverX ? Side.Left : Side.Right;
        TiltLever(side);
        bool canMove = side == Side.Left ? canMoveLeft : canMoveRight;
        if (canMove) MoveClaw(side);
    }

    private void TiltLever(Side side)
    {
        _stick.LocalAngle = -(int)side * LEVER_TILT;
        hasToRotateStickLeft = side != Side.Left;
        hasToRotateStickRight = side != Side.Right;
    }

    /// <summary>Moves the claw a step to the side. If the claw has reached the end there, it stays exactly at that end.</summary>
    private void MoveClaw(Side side)
    {
        float endX = side == Side.Left ? minMaxClawXPosition.X : minMaxClawXPosition.Y;
        bool isAtEnd = side == Side.Left ? claw.LocalX <= endX : claw.LocalX >= endX;
        LeaveEnds();
        if (!isAtEnd)
        {
            _return?.Kill();
            claw.Position += claw.Right * ((int)side * moveSpeed);
            return;
        }
        claw.LocalPosition = new Vector3(endX, claw.LocalY, 0);
        if (side == Side.Left) canMoveLeft = false;
        else canMoveRight = false;
    }

    /// <summary>Lets the lever move the claw to both sides again.</summary>
    private void LeaveEnds()
    {
        canMoveLeft = true;
        canMoveRight = true;
    }

    private void LetLeverGo()
    {
        clawMovingLoopSound.Revert();
        hasToRotateStickLeft = true;
        hasToRotateStickRight = true;
        _stick.LocalAngle = 0;
    }
}
