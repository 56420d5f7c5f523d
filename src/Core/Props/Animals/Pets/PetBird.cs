namespace Framework.Extensions.Pets;

[Saved]
public class PetBird : DefaultPet;
