namespace Framework.Extensions.Pets;

/// <summary>One kind of thing that a pet does. What takes time runs with the game's managers.</summary>
public abstract class PetBehaviour(PetBase pet)
{
    protected readonly PetBase pet = pet;
    protected readonly ManagerRunner? managerRunner = ManagerRunner.FindManagerRunner();
}
