namespace Framework.Extensions.Pets;

/// <summary>A dog. It does just what every pet does.</summary>
[Saved]
public class PetDog : DefaultPet;
