namespace Framework.Extensions;

// Underwear shows wherever no garment covers it.
public sealed partial class CharacterController
{
    protected override void Socket_OutfitChange(SocketBase? socket, SocketHandlerBase? item)
    {
        // Under a blanket the whole body is inactive, and dressed all the same.
        List<Outfit> worn = socketData.outfit.OrNone()?.GetComponentsBelow<Outfit>(includeInactive: true) ?? [];
        worn.RemoveAll(outfit => !outfit.GameObject.IsActiveSelf || outfit.character == null);
        bool shirt = worn.Exists(outfit => outfit.isShirt);
        bool pants = worn.Exists(outfit => outfit.isPants);

        SetUnderwearRenderer(underwearTorso, !shirt);
        SetUnderwearRenderer(underwearPelvis, !pants);
        SetUnderwearRenderer(underwearLegRight, !pants);
        SetUnderwearRenderer(underwearLegLeft, !pants);
        _emotionsMenu?.OfferToTakeOff(
            [worn.Exists(outfit => outfit is BabyOutfit), shirt, worn.Exists(outfit => outfit.isJacket), pants]);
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
