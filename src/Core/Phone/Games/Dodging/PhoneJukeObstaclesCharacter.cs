namespace Framework.Extensions;

/// <summary>The bee in the phone's dodging game. The game ends when the bee touches an obstacle.</summary>
[Saved]
public class PhoneJukeObstaclesCharacter : Behaviour
{
    private PhoneJukeObstacles? _game;

    protected override void Start() => _game = GetComponentAbove<PhoneJukeObstacles>();

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (_game is not { gameIsRunning: true }) return;
        bool isObstacle = other.GetComponentAbove<PhoneJukeObstaclesObstacleBlock>() != null;
        if (isObstacle) _game.StopGame();
    }
}
