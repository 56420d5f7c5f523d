namespace Framework.Extensions;

/// <summary>The bee ends the game when it touches something.</summary>
[Saved]
public class PhoneJukeObstaclesCharacter : Behaviour
{
    private PhoneJukeObstacles? _phoneJukeObstacles;

    protected override void Start() => _phoneJukeObstacles = GetComponentAbove<PhoneJukeObstacles>();

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (_phoneJukeObstacles is { gameIsRunning: true } game && other.GetComponentAbove<PhoneJukeObstaclesObstacleBlock>() != null)
            game.StopGame();
    }
}
