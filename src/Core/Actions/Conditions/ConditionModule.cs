using Framework.Extensions;

namespace Framework.Actions;

/// <summary>
/// Checks the tags of a socket and the character to whom it belongs, such as the hand of a seated child. Nothing in the game uses this any
/// more: the conditions of <see cref="When"/> can ask about much more.
/// </summary>
/// <remarks>Call <see cref="Check"/>. The two other methods check the target of its last call once more.</remarks>
public class ConditionModule
{
    public bool checkTags; // whether the target must be a socket with one of the tags
    public SocketTag[]? socketTags;
    public CheckCharacterModule? character; // if null, the character isn't checked
    public Component? target; // what was checked last

    /// <summary>Returns whether a socket and its character are as they must be. Without a target, this is false.</summary>
    public bool Check(Component? target)
    {
        Debug.LogFramework($"target {target}");
        this.target = target;
        if (target == null) return false;
        if (checkTags && !CheckSocketTags()) return false;
        return CheckCharacter();
    }

    public bool CheckSocketTags() => target.OrNone()?.GetComponent<Socket>()?.HasTag(socketTags ?? []) ?? false;

    public bool CheckCharacter()
    {
        if (character is null) return true;
        Component? part = target.OrNone();
        return character.Check(part?.GetComponent<CharacterBase>() ?? part?.GetComponentAbove<CharacterBase>());
    }

    /// <summary>
    /// What a character must be like. Each property only counts if the flag before it is on. Of several ages, one is enough.
    /// </summary>
    public class CheckCharacterModule
    {
        public bool checkAge;
        public CharacterAge[]? age;
        public bool checkGender;
        public CharacterGender[]? gender;
        public bool checkBodyState;
        public CharacterState[]? bodyState;
        public bool checkRightHand;
        public bool rightHandFUll;
        public bool checkLeftHand;
        public bool leftHandFUll;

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
