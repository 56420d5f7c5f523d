using Framework.Extensions;

namespace Framework.Actions;

/// <summary>A filter of fixed fields on a target's socket and character. New content asks <see cref="When"/> instead.</summary>
public class ConditionModule
{
    public bool checkTags;
    public SocketTag[]? socketTags;
    public CheckCharacterModule? character;
    public Component? target; // of the last check

    public bool Check(Component? target)
    {
        Debug.LogFramework($"target {target}");
        this.target = target;
        return target != null && (!checkTags || CheckSocketTags()) && CheckCharacter();
    }

    public bool CheckSocketTags() => target.OrNone()?.GetComponent<Socket>()?.HasTag(socketTags ?? []) ?? false;

    public bool CheckCharacter() => character is null || character.Check(
        target.OrNone()?.GetComponent<CharacterBase>() ?? target.OrNone()?.GetComponentAbove<CharacterBase>());

    /// <summary>What a character must be like; only what is asked to be checked counts.</summary>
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

        public bool Check(CharacterBase? character) =>
            character != null &&
            (!checkAge || (age ?? []).Contains(character.age)) &&
            (!checkGender || (gender ?? []).Contains(character.gender)) &&
            (!checkBodyState || (bodyState ?? []).Contains(character.state)) &&
            (!checkRightHand || character.handRightFull == rightHandFUll) &&
            (!checkLeftHand || character.handLeftFull == leftHandFUll);
    }
}
