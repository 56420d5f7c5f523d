namespace Framework.Extensions.Pets;

/// <summary>It hisses only when it is tapped.</summary>
[Saved]
public class PetSnake : DefaultPet
{
    protected override void CreateSpecificBehaviours() => HasAnimator();
}
