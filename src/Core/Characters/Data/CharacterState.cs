namespace Framework.Extensions;

/// <summary>What somebody does with their body. Arms are posed by it too: a straight one is standing, a bent one sitting.</summary>
public enum CharacterState { Standing, Sitting, Sleeping, LayingDown, SittingOnToilet }

/// <summary>Groups the states in which a body looks the same.</summary>
public static class CharacterStateExtensions
{
    public static bool IsSeated(this CharacterState state) => state is CharacterState.Sitting or CharacterState.SittingOnToilet;

    /// <summary>Whether somebody is in a bed. Only their head is seen then, so their body keeps its last pose.</summary>
    public static bool IsLying(this CharacterState state) => state is CharacterState.Sleeping or CharacterState.LayingDown;
}
