namespace Framework.Extensions.Pets;

/// <summary>A bird. It does just what every pet does.</summary>
[Saved]
public class PetBird : DefaultPet;
