namespace Framework.Extensions;

/// <summary>A person: who they are, how they hold their body, and whether their hands are full.</summary>
public abstract class CharacterBase : Behaviour
{
    public CharacterState state;
    public bool handRightFull, handLeftFull;

    public CharacterGender gender { get; set; }

    public CharacterAge age { get; set; }
}

public enum CharacterGender { Male, Female }

public enum CharacterAge { Adult, Teen, Child, Baby }

public enum CharacterState { Standing, Sitting, Sleeping, LayingDown, SittingOnToilet }
