namespace Framework.Extensions;

/// <summary>A stretch of the bee's way. It slides past while the bee flies.</summary>
[Saved]
public class PhoneJukeObstaclesObstacleBlock : Behaviour
{
    public bool isActive; // it is laid out

    private PhoneJukeObstacles? _phoneJukeObstacles;

    protected override void Start()
    {
        _phoneJukeObstacles = GetComponentAbove<PhoneJukeObstacles>();
        _phoneJukeObstacles?.OnCharacterMoving += HandleCharacterMoving;
    }

    protected override void WhenDestroyed() => _phoneJukeObstacles?.OnCharacterMoving -= HandleCharacterMoving;

    public void HandleCharacterMoving()
    {
        if (!isActive) return;
        Transform.MoveAlongOwnAxes(new Vector3(-Time.Delta, 0, 0));
        if (Transform.LocalX < _phoneJukeObstacles!.blockXLocalPositionLimit)
            _phoneJukeObstacles.MakeBlockInactiveAndReplace(this);
    }
}
