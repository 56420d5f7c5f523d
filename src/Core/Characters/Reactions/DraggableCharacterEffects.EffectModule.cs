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

        public void DoEffect(CharacterController? character)
        {
            if (character == null) return;
            switch (effectType)
            {
                case EffectType.SetSafeHair: character.FindOwn<CharacterHair>()?.SetSafeHair(true); break;
                case EffectType.DeactivateEmotionMenu: character.SetMenuActive(false); break;
                case EffectType.FreezeLimbs: character.FindOwn<Limbs>()?.SetFreeze(true); break;
                case EffectType.RaiseLeftHand: character.ChangeLeftHandState(true); break;
                case EffectType.RaiseRightHand: character.ChangeRightHandState(true); break;
                case EffectType.DisableLeftHand: character.DisableHandSockets(disableLeft: true, disableRight: false); break;
                case EffectType.DisableRightHand: character.DisableHandSockets(disableLeft: false, disableRight: true); break;
                case EffectType.DiscardLeftHand: EmptyHand(character, character.socketData.handLeft); break;
                case EffectType.DiscardRightHand: EmptyHand(character, character.socketData.handRight); break;
            }
        }

        /// <summary>Undoes the effect. An arm that was raised stays up if its hand holds something.</summary>
        public void RedoEffect(CharacterController? character)
        {
            if (character == null) return;
            bool leftHolds = character.socketData.handLeft?.Count > 0;
            bool rightHolds = character.socketData.handRight?.Count > 0;
            switch (effectType)
            {
                case EffectType.SetSafeHair: character.FindOwn<CharacterHair>()?.SetSafeHair(false); break;
                case EffectType.DeactivateEmotionMenu: character.SetMenuActive(true); break;
                case EffectType.FreezeLimbs: character.FindOwn<Limbs>()?.SetFreeze(false); break;
                case EffectType.RaiseLeftHand when !leftHolds: character.ChangeLeftHandState(false); break;
                case EffectType.RaiseRightHand when !rightHolds: character.ChangeRightHandState(false); break;
                case EffectType.DisableLeftHand: character.EnableHandSockets(enableLeft: true, enableRight: false); break;
                case EffectType.DisableRightHand: character.EnableHandSockets(enableLeft: false, enableRight: true); break;
            }
        }

        private static void EmptyHand(CharacterController character, Socket? hand)
        {
            if (hand is not { IsEnabled: true })
            {
                Debug.LogWarning("You are trying to discard something from a disabled socket. First try discarding, then disabling");
                return;
            }
            bool isLeft = hand == character.socketData.handLeft;
            character.DiscardElementsFromHands(discardLeft: isLeft, discardRight: !isLeft);
        }
    }
}
