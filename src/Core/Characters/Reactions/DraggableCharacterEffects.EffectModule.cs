namespace Framework.Extensions;

public partial class DraggableCharacterEffects
{
    /// <summary>What a thing can do to the person who has it.</summary>
    public enum EffectType
    {
        SetSafeHair, // the hair is pressed flat
        DeactivateEmotionMenu, // a tap doesn't open the menu of moods and clothes
        FreezeLimbs, // arms and legs don't swing
        RaiseLeftHand, // the arm is bent, as if it held something
        RaiseRightHand,
        DisableLeftHand, // the hand takes nothing
        DisableRightHand,
        DiscardLeftHand, // the hand drops what it holds, which can't be undone
        DiscardRightHand,
    }

    /// <summary>One effect of a thing on the person who has it.</summary>
    [Saved]
    public class EffectModule
    {
        public EffectType effectType;
        public bool triggerAlsoOnEnable; // the effect begins and ends also when the thing is switched on and off

        /// <summary>Begins the effect.</summary>
        public void DoEffect(CharacterController? character) => Switch(character, isOn: true);

        /// <summary>Ends the effect, in spite of the given name. An arm that was raised stays up if its hand holds something.</summary>
        public void RedoEffect(CharacterController? character) => Switch(character, isOn: false);

        private void Switch(CharacterController? person, bool isOn)
        {
            if (person == null) return;
            Socket? left = person.socketData.handLeft;
            Socket? right = person.socketData.handRight;
            switch (effectType)
            {
                case EffectType.SetSafeHair: person.FindOwn<CharacterHair>()?.SetSafeHair(isFlat: isOn); break;
                case EffectType.DeactivateEmotionMenu: person.SetMenuActive(!isOn); break;
                case EffectType.FreezeLimbs: person.FindOwn<Limbs>()?.SetFreeze(isOn); break;
                case EffectType.RaiseLeftHand: if (isOn || !Holds(left)) person.ChangeLeftHandState(isBent: isOn); break;
                case EffectType.RaiseRightHand: if (isOn || !Holds(right)) person.ChangeRightHandState(isBent: isOn); break;
                case EffectType.DisableLeftHand: SwitchHands(person, left: true, right: false, areShut: isOn); break;
                case EffectType.DisableRightHand: SwitchHands(person, left: false, right: true, areShut: isOn); break;
                case EffectType.DiscardLeftHand: if (isOn) Empty(left); break;
                case EffectType.DiscardRightHand: if (isOn) Empty(right); break;
            }
        }

        /// <summary>Shuts or opens the hands that are chosen. The other hand stays as it is.</summary>
        private static void SwitchHands(CharacterController person, bool left, bool right, bool areShut)
        {
            if (areShut) person.DisableHandSockets(left, right);
            else person.EnableHandSockets(left, right);
        }

        private static bool Holds(Socket? hand) => hand?.Count > 0;

        private static void Empty(Socket? hand)
        {
            if (hand is { IsEnabled: true }) hand.TryToRemoveAll(drop: true);
            else Debug.LogWarning("You are trying to discard something from a disabled socket. First try discarding, then disabling");
        }
    }
}
