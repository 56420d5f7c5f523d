namespace Framework.Extensions;

public partial class DraggableCharacterEffects
{
    /// <summary>
    /// What a thing can do to the person who has it. A hand that is both emptied and shut has to be emptied first, so its "Discard" effect
    /// must stand before its "Disable" effect in <see cref="effectModules"/>.
    /// </summary>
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
                case EffectType.RaiseLeftHand when isOn || !Holds(left): person.ChangeLeftHandState(isBent: isOn); break;
                case EffectType.RaiseRightHand when isOn || !Holds(right): person.ChangeRightHandState(isBent: isOn); break;
                case EffectType.DisableLeftHand when isOn: person.DisableHandSockets(disableLeft: true, disableRight: false); break;
                case EffectType.DisableLeftHand: person.EnableHandSockets(enableLeft: true, enableRight: false); break;
                case EffectType.DisableRightHand when isOn: person.DisableHandSockets(disableLeft: false, disableRight: true); break;
                case EffectType.DisableRightHand: person.EnableHandSockets(enableLeft: false, enableRight: true); break;
                case EffectType.DiscardLeftHand when isOn: Empty(left); break;
                case EffectType.DiscardRightHand when isOn: Empty(right); break;
            }
        }

        private static bool Holds(Socket? hand) => hand?.Count > 0;

        private static void Empty(Socket? hand)
        {
            if (hand is { IsEnabled: true }) hand.TryToRemoveAll(drop: true);
            else Debug.LogWarning("You are trying to discard something from a disabled socket. First try discarding, then disabling");
        }
    }
}
