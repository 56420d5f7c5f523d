namespace Framework.Extensions;

// A person's underwear. It is seen wherever no garment covers it.
public sealed partial class CharacterController
{
    protected override void Socket_OutfitChange(SocketBase? socket, SocketHandlerBase? item) => UpdateForClothes();

    /// <summary>Shows underwear where no garment covers it, and lets the menu offer to take off what is worn.</summary>
    private void UpdateForClothes()
    {
        List<Outfit> worn = FindWornClothes();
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

    private List<Outfit> FindWornClothes()
    {
        // Inactive objects count too, because a blanket makes the whole body inactive.
        List<Outfit> clothes = socketData.outfit.OrNone()?.GetComponentsBelow<Outfit>(includeInactive: true) ?? [];
        return clothes.FindAll(static outfit =>
        {
            bool isHiddenItself = !outfit.GameObject.IsActiveSelf; // while another garment is tried on in its place
            bool isPutOn = outfit.character != null;
            return isPutOn && !isHiddenItself;
        });
    }

    private static void SetUnderwearRenderer(SpriteRenderer? underwear, bool isShown) =>
        underwear.OrNone()?.GameObject.IsActiveSelf = isShown;

    /// <summary>Finds the renderers of the underwear, and the pictures for the legs. What isn't found stays as it was saved.</summary>
    private void FindUnderwear()
    {
        if (Torso is null) return;
        if (characterData.OrNone()?.underwearSprites is { } legPictures)
        {
            underwearLegStanding = legPictures.state1;
            underwearLegSitting = legPictures.state2;
        }
        underwearTorso = FindPicture(Torso, "torso underwear") ?? underwearTorso;
        underwearPelvis = FindPicture(Torso, "pelvis underwear") ?? underwearPelvis;
        underwearLegRight = FindPicture(LegRight, "underwear") ?? underwearLegRight;
        underwearLegLeft = FindPicture(LegLeft, "underwear") ?? underwearLegLeft;
    }

    /// <summary>Gives the underwear of torso and hips its pictures. <see cref="PoseUnderwear"/> does so for the legs.</summary>
    private void PutOnUnderwear()
    {
        underwearTorso.OrNone()?.Sprite = underwearTorsoSprite;
        underwearPelvis.OrNone()?.Sprite = underwearPelvisSprite;
    }

    /// <summary>Gives the underwear of the legs the picture for the present pose.</summary>
    private void PoseUnderwear()
    {
        Sprite? leg = state.IsSeated() ? underwearLegSitting : underwearLegStanding;
        underwearLegRight.OrNone()?.Sprite = leg;
        underwearLegLeft.OrNone()?.Sprite = leg;
    }
}
