namespace Framework.Custom;

/// <summary>The octopus of the sea bed. All that the octopus does at a touch is wired in content, so this component does nothing.</summary>
public class CorvelleFirstOctopus : Prop
{
    public List<Sprite> upperTentacleSprites = []; // not used
}
