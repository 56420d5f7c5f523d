using Framework.Extensions;

namespace Framework.Actions;

/// <summary>
/// Checks the tags of a socket and the character to whom it belongs, such as the hand of a seated child. New content uses the conditions of
/// <see cref="When"/> instead, which can ask about much more.
/// </summary>
public class ConditionModule
{
    public bool checkTags;
    public SocketTag[]? socketTags; // the socket needs one of these
    public CheckCharacterModule? character; // if null, the character isn't checked
    public Component? target; // what was checked last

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
        Component? checkedTarget = target.OrNone();
        return character.Check(checkedTarget?.GetComponent<CharacterBase>() ?? checkedTarget?.GetComponentAbove<CharacterBase>());
    }

    /// <summary>What a character must be like. Each property only counts if the flag before it is on.</summary>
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
            return !checkLeftHand || character.handLeftFull == leftHandFUll;
        }
    }
}
