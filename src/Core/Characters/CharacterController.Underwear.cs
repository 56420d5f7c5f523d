namespace Framework.Extensions;

// A person's underwear. It is seen wherever no garment covers it.
public sealed partial class CharacterController
{
    protected override void Socket_OutfitChange(SocketBase? socket, SocketHandlerBase? item)
    {
        // Inactive objects count too, because a blanket makes the whole body inactive. Only garments that are hidden themselves don't.
        List<Outfit> worn = socketData.outfit.OrNone()?.GetComponentsBelow<Outfit>(includeInactive: true) ?? [];
        worn.RemoveAll(outfit => !outfit.GameObject.IsActiveSelf || outfit.character == null);
        bool wearsBabySuit = worn.Exists(outfit => outfit is BabyOutfit);
        bool wearsShirt = worn.Exists(outfit => outfit.isShirt);
        bool wearsJacket = worn.Exists(outfit => outfit.isJacket);
        bool wearsPants = worn.Exists(outfit => outfit.isPants);

        SetUnderwearRenderer(underwearTorso, !wearsShirt);
        SetUnderwearRenderer(underwearPelvis, !wearsPants);
        SetUnderwearRenderer(underwearLegRight, !wearsPants);
        SetUnderwearRenderer(underwearLegLeft, !wearsPants);
        _emotionsMenu?.OfferToTakeOff(wearsBabySuit, wearsShirt, wearsJacket, wearsPants);
    }

    private static void SetUnderwearRenderer(SpriteRenderer? underwear, bool isShown) =>
        underwear.OrNone()?.GameObject.IsActiveSelf = isShown;

    private void FindUnderwear()
    {
        if (Torso is null) return;
        if (characterData.OrNone()?.underwearSprites is { } legs)
        {
            underwearLegStanding = legs.state1;
            underwearLegSitting = legs.state2;
        }
        underwearTorso = FindPicture(Torso, "torso underwear") ?? underwearTorso;
        underwearPelvis = FindPicture(Torso, "pelvis underwear") ?? underwearPelvis;
        underwearLegRight = FindPicture(LegRight, "underwear") ?? underwearLegRight;
        underwearLegLeft = FindPicture(LegLeft, "underwear") ?? underwearLegLeft;
    }

    /// <summary>Gives the underwear of torso and hips its pictures. That of the legs depends on the pose.</summary>
    private void PutOnUnderwear()
    {
        underwearTorso.OrNone()?.Sprite = underwearTorsoSprite;
        underwearPelvis.OrNone()?.Sprite = underwearPelvisSprite;
    }

    private void PoseUnderwear()
    {
        Sprite? leg = state.IsSeated() ? underwearLegSitting : underwearLegStanding;
        underwearLegRight.OrNone()?.Sprite = leg;
        underwearLegLeft.OrNone()?.Sprite = leg;
    }
}
