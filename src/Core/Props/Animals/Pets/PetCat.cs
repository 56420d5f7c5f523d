namespace Framework.Extensions.Pets;

/// <summary>A cat. It does just what every pet does.</summary>
[Saved]
public class PetCat : DefaultPet;
