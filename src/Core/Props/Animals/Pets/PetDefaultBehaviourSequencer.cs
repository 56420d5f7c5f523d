namespace Framework.Extensions.Pets;

/// <summary>
/// What a standing pet does when it is tapped several times: it goes for a walk, calls, sits down, and falls asleep. Then it begins again.
/// Before each tap, the press of the finger has made the pet stand.
/// </summary>
public class PetDefaultBehaviourSequencer(PetBase pet)
{
    private const int ANSWERS = 4;

    private int _nextAnswer;

    /// <summary>Answers a tap.</summary>
    public void StartNextBehaviour()
    {
        if (pet.CurrentState != StateType.Standing) return;
        int answer = _nextAnswer;
        _nextAnswer = (answer + 1) % ANSWERS;
        switch (answer)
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
            case 3:
                pet.ChangeState(StateType.Sleeping);
                break;
        }
    }

    /// <summary>Makes the pet begin again with the first answer.</summary>
    public void ResetBehaviourIndex() => _nextAnswer = 0;
}
