namespace Framework.Extensions.Pets;

[Saved]
public class PetDog : DefaultPet;
