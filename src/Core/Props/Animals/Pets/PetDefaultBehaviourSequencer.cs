namespace Framework.Extensions.Pets;

/// <summary>
/// What a standing pet does when it is tapped several times: it goes for a walk, calls, sits down, and falls asleep. Then it begins again.
/// </summary>
public class PetDefaultBehaviourSequencer(PetBase pet)
{
    private int _answerIndex = -1;

    public void StartNextBehaviour()
    {
        if (pet.CurrentState != StateType.Standing) return;
        _answerIndex++;
        switch (_answerIndex)
        {
            case 0:
                pet.StartMovement();
                pet.StartMovementAnimation();
                break;
            case 1:
                pet.PlayTapSound();
                break;
            case 2:
                pet.ChangeState(StateType.Sitting);
                break;
            default:
                pet.ChangeState(StateType.Sleeping);
                ResetBehaviourIndex();
                break;
        }
    }

    public void ResetBehaviourIndex() => _answerIndex = -1;
}
