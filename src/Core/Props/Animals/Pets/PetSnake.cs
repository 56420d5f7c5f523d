namespace Framework.Extensions.Pets;

/// <summary>A snake. Unlike other pets, it never calls by itself: it only hisses at a tap.</summary>
[Saved]
public class PetSnake : DefaultPet
{
    // Doesn't call the base, which would make the snake call by itself.
    protected override void CreateSpecificBehaviours() => HasAnimator(); // logs an error if there is none
}
