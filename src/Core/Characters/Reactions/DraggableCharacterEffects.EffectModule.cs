namespace Framework.Extensions;

public partial class DraggableCharacterEffects
{
    public enum EffectType
    {
        SetSafeHair,
        DeactivateEmotionMenu,
        FreezeLimbs,
        RaiseLeftHand,
        RaiseRightHand,
        DisableLeftHand,
        DisableRightHand,
        DiscardLeftHand,
        DiscardRightHand,
    }

    [Saved]
    public class EffectModule
    {
        public EffectType effectType;
        public bool triggerAlsoOnEnable; // it holds from the start, and only while the thing is switched on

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
                case EffectType.DiscardLeftHand: Discard(character, left: true); break;
                case EffectType.DiscardRightHand: Discard(character, left: false); break;
            }
        }

        /// <summary>Undoes it; a hand that holds something stays up.</summary>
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

        private static void Discard(CharacterController character, bool left)
        {
            if ((left ? character.socketData.handLeft : character.socketData.handRight) is { IsEnabled: true })
                character.DiscardElementsFromHands(left, !left);
            else
                Debug.LogWarning(
                    "You are trying to discard something from a disabled socket. First try discarding, then disabling");
        }
    }
}
