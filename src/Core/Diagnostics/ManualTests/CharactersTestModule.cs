using Framework.Extensions;

namespace Framework.Diagnostics;

/// <summary>What tests of people will need.</summary>
public class CharactersTestModule(ManagerRunner managerRunner) : TestModuleBase(managerRunner)
{
    public readonly List<CharacterController> clonedCharacters = [];
    public GameObject? wearableHolder;
}
