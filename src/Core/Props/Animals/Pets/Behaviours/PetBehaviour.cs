namespace Framework.Extensions.Pets;

/// <summary>
/// One ability of a pet, such as blinking. It is no component and can't run routines itself, so the <see cref="ManagerRunner"/> does.
/// </summary>
public abstract class PetBehaviour(PetBase pet)
{
    protected readonly PetBase pet = pet;
    protected readonly ManagerRunner? managerRunner = ManagerRunner.FindManagerRunner(); // null if the scene has no managers
}
