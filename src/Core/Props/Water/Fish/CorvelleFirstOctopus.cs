namespace Framework.Custom;

/// <summary>Marks the octopus of the sea bed. It does nothing itself: the octopus's answers to a touch are saved events.</summary>
public class CorvelleFirstOctopus : Prop
{
    public List<Sprite> upperTentacleSprites = []; // not used
}
