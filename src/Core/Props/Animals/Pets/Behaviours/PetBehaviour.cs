namespace Framework.Extensions.Pets;

/// <summary>One ability of a pet, such as blinking. It is not a component, and so runs its routines with the game's managers.</summary>
public abstract class PetBehaviour(PetBase pet)
{
    protected readonly PetBase pet = pet;
    protected readonly ManagerRunner? managerRunner = ManagerRunner.FindManagerRunner();
}
