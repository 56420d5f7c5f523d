namespace Framework.Extensions.Pets;

/// <summary>What a standing pet does at a tap, and at the next ones.</summary>
public class PetDefaultBehaviourSequencer(PetBase pet)
{
    private readonly PetBase _pet = pet;
    private int _currentStateIndex = -1;

    public void StartNextBehaviour()
    {
        if (_pet.CurrentState != StateType.Standing) return;
        switch (++_currentStateIndex)
        {
            case 0:
                _pet.StartMovement();
                _pet.StartMovementAnimation();
                break;
            case 1:
                _pet.PlayTapSound();
                break;
            case 2:
                _pet.ChangeState(StateType.Sitting);
                break;
            default:
                _pet.ChangeState(StateType.Sleeping);
                ResetBehaviourIndex();
                break;
        }
    }

    public void ResetBehaviourIndex() => _currentStateIndex = -1;
}
