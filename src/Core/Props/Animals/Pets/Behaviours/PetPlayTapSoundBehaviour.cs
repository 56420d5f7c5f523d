namespace Framework.Extensions.Pets;

/// <summary>Makes a pet call, as it does at a tap.</summary>
public class PetPlayTapSoundBehaviour(Pet caller) : PetBehaviour(caller), IPetAnimationBehaviour
{
    public bool IsExecuting => false;

    public void Start() => pet.PlayTapSound();

    public void Stop() => pet.StopTapSound();
}
