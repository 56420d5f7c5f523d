using Framework.Extensions;

namespace Framework.Actions;

/// <summary>
/// Checks the tags of a socket and the character to whom it belongs, such as the hand of a seated child.
/// </summary>
/// <remarks>
/// Nothing in the game uses this class. For new content, use the conditions of <see cref="When"/>, which can ask about much more.
/// </remarks>
public class ConditionModule
{
    public bool checkTags; // whether the target must be a socket with one of the tags
    public SocketTag[]? socketTags;
    public CheckCharacterModule? character; // if null, the character isn't checked
    public Component? target; // what Check was called with last

    /// <summary>Returns whether a socket and its character are as they must be. Without a target, this is false.</summary>
    public bool Check(Component? target)
    {
        Debug.LogFramework($"target {target}");
        this.target = target;
        if (target == null) return false;
        if (checkTags && !CheckSocketTags()) return false;
        return CheckCharacter();
    }

    /// <summary>Checks only the tags of the <see cref="target"/>.</summary>
    public bool CheckSocketTags() => target.OrNone()?.GetComponent<Socket>()?.HasTag(socketTags ?? []) ?? false;

    /// <summary>Checks only the character of the <see cref="target"/>.</summary>
    public bool CheckCharacter()
    {
        if (character is null) return true;
        Component? part = target.OrNone();
        return character.Check(part?.GetComponent<CharacterBase>() ?? part?.GetComponentAbove<CharacterBase>());
    }

    /// <summary>
    /// What a character must be like. A property only counts if the flag "check" before it is on.
    /// </summary>
    public class CheckCharacterModule
    {
        public bool checkAge;
        public CharacterAge[]? age; // one of these

        public bool checkGender;
        public CharacterGender[]? gender; // one of these

        public bool checkBodyState;
        public CharacterState[]? bodyState; // one of these

        public bool checkRightHand;
        public bool rightHandFUll; // whether the hand must hold something

        public bool checkLeftHand;
        public bool leftHandFUll; // whether the hand must hold something

        public bool Check(CharacterBase? character)
        {
            if (character == null) return false;
            if (checkAge && !(age ?? []).Contains(character.age)) return false;
            if (checkGender && !(gender ?? []).Contains(character.gender)) return false;
            if (checkBodyState && !(bodyState ?? []).Contains(character.state)) return false;
            if (checkRightHand && character.handRightFull != rightHandFUll) return false;
            if (checkLeftHand && character.handLeftFull != leftHandFUll) return false;
            return true;
        }
    }
}
