/// <summary>Its object survives scene loads.</summary>
[Saved]
public class DontDestroyMe : Behaviour
{
    protected override void WhenCreated() => SurviveSceneLoads(this);
}
