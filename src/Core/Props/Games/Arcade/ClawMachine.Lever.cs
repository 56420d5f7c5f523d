namespace Framework.Custom;

// The lever, which moves the claw to the left or right for as long as a finger holds it on that side.
public partial class ClawMachine
{
    private const float LEVER_TILT = 40; // degrees

    private Collider2D _leverCollider = null!; // disabled during a game
    private Transform _stick = null!; // the part of the lever that tilts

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
        if (finger.X < leverX) MoveLeft();
        else if (finger.X > leverX) MoveRight();
    }

    private void MoveLeft()
    {
        if (hasToRotateStickLeft) _stick.LocalAngle = LEVER_TILT;
        hasToRotateStickLeft = false;
        hasToRotateStickRight = true;
        if (!canMoveLeft) return;

        float leftEnd = minMaxClawXPosition.X;
        canMoveLeft = claw.LocalX > leftEnd;
        if (canMoveLeft)
        {
            StepSideways(-moveSpeed);
            canMoveRight = true;
        }
        else
        {
            claw.LocalPosition = new Vector3(leftEnd, claw.LocalY, 0);
        }
    }

    private void MoveRight()
    {
        if (hasToRotateStickRight) _stick.LocalAngle = -LEVER_TILT;
        hasToRotateStickRight = false;
        hasToRotateStickLeft = true;
        if (!canMoveRight) return;

        float rightEnd = minMaxClawXPosition.Y;
        canMoveRight = claw.LocalX < rightEnd;
        if (canMoveRight)
        {
            StepSideways(moveSpeed);
            canMoveLeft = true;
        }
        else
        {
            claw.LocalPosition = new Vector3(rightEnd, claw.LocalY, 0);
        }
    }

    private void StepSideways(float distance)
    {
        _return?.Kill();
        claw.Position += claw.Right * distance;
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
