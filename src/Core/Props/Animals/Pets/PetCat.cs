namespace Framework.Extensions.Pets;

[Saved]
public class PetCat : DefaultPet;
