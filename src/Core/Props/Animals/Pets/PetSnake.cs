namespace Framework.Extensions.Pets;

/// <summary>A snake. Unlike other pets, it never calls by itself: it only hisses at a tap.</summary>
[Saved]
public class PetSnake : DefaultPet
{
    protected override void CreateSpecificBehaviours() => HasAnimator(); // logs an error if there is none
}
