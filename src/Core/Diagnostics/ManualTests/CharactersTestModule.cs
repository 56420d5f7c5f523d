using Framework.Extensions;

namespace Framework.Diagnostics;

/// <summary>
/// The group of actions for tests of people, on the second page of the tester's panel (<see cref="TeoriticalManualTest"/>). It is still
/// empty: nothing uses the two fields.
/// </summary>
public class CharactersTestModule(ManagerRunner managerRunner) : TestModuleBase(managerRunner)
{
    public readonly List<CharacterController> clonedCharacters = []; // people whom a test has added to the room
    public GameObject? wearableHolder; // the parent of clothes that a test has added
}
