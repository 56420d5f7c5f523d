namespace Framework.Extensions;

/// <summary>Makes a person rise into the air and turn round there. Then they fall back to where they stood.</summary>
internal sealed class FloatingSpell(CharacterController person) : Spell(person)
{
    private const float HEIGHT = 2; // units
    private const float RISING_SECONDS = 1;
    private const float TURN = -359; // degrees: almost a whole turn; Land sets the angle to 0, and so completes it
    private const float TURNING_SECONDS = 5;

    private bool _isInTheAir;
    private float _groundY; // the height of the ground on which the person stood

    public override IEnumerator IE_Run()
    {
        Person.DisableEmotionsMenu();
        ManagerRunner.Find<InputManager>()?.DropInput(Body);
        while (Body.IsInHand) yield return Wait.NextFrame; // the finger lets go only late in the frame

        TakeOff();
        Vector3 start = Person.Transform.Position;
        yield return Progress.Over(RISING_SECONDS, share => Person.Transform.Position = start + new Vector3(0, HEIGHT * share, 0));
        yield return Progress.Over(TURNING_SECONDS, share => Person.Transform.LocalAngle = TURN * share);
    }

    public override void Undo()
    {
        if (_isInTheAir) Land();
        else Person.EnableEmotionsMenu();
    }

    private void TakeOff()
    {
        _isInTheAir = true;
        _groundY = Body.GroundY;
        Picture.GetComponent<Limbs>()?.IsEnabled = false;
        Person.ChangeLeftHandState(isBent: true);
        Person.ChangeRightHandState(isBent: true);
        Body.EndFall();
        Body.Rest();
        Body.SetNullParent(); // water would go on rocking a swimmer otherwise
        Body.draggableRigidbody2D.IsSimulated = false;
        Body.draggableCollider.IsEnabled = false;
    }

    private void Land()
    {
        Person.Transform.LocalAngle = 0;
        Picture.GetComponent<Limbs>()?.IsEnabled = true;
        Person.SetHandsToDefault();
        Person.EnableEmotionsMenu();
        Body.draggableCollider.IsEnabled = true;
        Body.draggableRigidbody2D.IsSimulated = true;
        Body.FallBackTo(_groundY);
    }
}
