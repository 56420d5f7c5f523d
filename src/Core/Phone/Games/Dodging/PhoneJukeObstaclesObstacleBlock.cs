namespace Framework.Extensions;

/// <summary>
/// A piece of the landscape in the phone's dodging game, with obstacles on it. It slides to the left while the child leads the bee.
/// </summary>
[Saved]
public class PhoneJukeObstaclesObstacleBlock : Behaviour
{
    private const float UNITS_PER_SECOND = 1;

    public bool isActive; // whether the block is part of the landscape now, and not in reserve

    private PhoneJukeObstacles? _game;

    protected override void Start()
    {
        _game = GetComponentAbove<PhoneJukeObstacles>();
        _game?.OnCharacterMoving += HandleCharacterMoving;
    }

    protected override void WhenDestroyed() => _game?.OnCharacterMoving -= HandleCharacterMoving;

    /// <summary>Slides on by one frame. Once the block has left the screen, the game puts another one at the right end.</summary>
    public void HandleCharacterMoving()
    {
        if (!isActive) return;
        Transform.MoveAlongOwnAxes(new Vector3(-UNITS_PER_SECOND * Time.Delta, 0, 0));
        if (Transform.LocalX < _game!.blockXLocalPositionLimit) _game.MakeBlockInactiveAndReplace(this);
    }
}
