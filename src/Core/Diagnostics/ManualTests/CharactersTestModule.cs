using Framework.Extensions;

namespace Framework.Diagnostics;

/// <summary>A place for tests of people on the tester's panel (<see cref="TeoriticalManualTest"/>). There are none yet.</summary>
public class CharactersTestModule(ManagerRunner managerRunner) : TestModuleBase(managerRunner)
{
    public readonly List<CharacterController> clonedCharacters = [];
    public GameObject? wearableHolder;
}
