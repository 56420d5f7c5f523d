namespace Framework.Extensions.Pets;

/// <summary>Lets a pet call.</summary>
public class PetPlayTapSoundBehaviour(Pet caller) : PetBehaviour(caller), IPetAnimationBehaviour
{
    public bool IsExecuting => false;

    public void Start() => pet.PlayTapSound();

    public void Stop() => pet.StopTapSound();
}
