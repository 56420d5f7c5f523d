/// <summary>Keeps its object alive when another scene is loaded.</summary>
[Saved]
public class DontDestroyMe : Behaviour
{
    protected override void WhenCreated() => SurviveSceneLoads(this);
}
