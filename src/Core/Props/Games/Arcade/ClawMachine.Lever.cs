namespace Framework.Custom;

// The lever, which moves the claw to the left or right for as long as a finger holds it on that side.
public partial class ClawMachine
{
    private const float LEVER_TILT = 40; // degrees

    private Collider2D _leverCollider = null!; // disabled during a game
    private Transform _stick = null!; // the part of the lever that tilts

    /// <summary>Where the lever points. The numbers are directions along the x axis.</summary>
    private enum Side { Left = -1, Up = 0, Right = 1 }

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

        // Nothing reads these. Only the save format asks for them.
        hasToRotateStickLeft = side != Side.Left;
        hasToRotateStickRight = side != Side.Right;
    }

    /// <summary>Moves the claw by one frame's way to the side. If it has reached the end there, it stays exactly at that end.</summary>
    private void MoveClaw(Side side)
    {
        (float leftEndX, float rightEndX) = (minMaxClawXPosition.X, minMaxClawXPosition.Y);
        bool isAtLeftEnd = side == Side.Left && claw.LocalX <= leftEndX;
        bool isAtRightEnd = side == Side.Right && claw.LocalX >= rightEndX;
        canMoveLeft = !isAtLeftEnd;
        canMoveRight = !isAtRightEnd;
        if (isAtLeftEnd || isAtRightEnd)
        {
            claw.LocalPosition = new Vector3(isAtLeftEnd ? leftEndX : rightEndX, claw.LocalY, 0);
            return;
        }
        _return?.Kill(); // the claw may still be on its way back from the last game
        claw.Position += claw.Right * ((int)side * moveSpeed);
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
        TiltLever(Side.Up);
    }
}
