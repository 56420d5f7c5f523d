namespace Framework.Extensions;

/// <summary>How a body is held. Hands use it too: an empty one is standing, a full one sitting.</summary>
public enum CharacterState { Standing, Sitting, Sleeping, LayingDown, SittingOnToilet }

/// <summary>The states that look alike.</summary>
public static class CharacterStateExtensions
{
    public static bool IsSeated(this CharacterState state) => state is CharacterState.Sitting or CharacterState.SittingOnToilet;

    /// <summary>Only the head shows, and the body keeps whatever pose it had.</summary>
    public static bool IsLying(this CharacterState state) => state is CharacterState.Sleeping or CharacterState.LayingDown;
}
