namespace Content.Toys;

/// <summary>A magician's hat. A rabbit lives in it, and takes in cuddly toys and pets.</summary>
public static class MagicHats
{
    public static Toy MagicHat(this ToyHolder holder, float x, float y, SoundAsset voice) => holder.Clothing(Clothes.TopHat, x, y)
        .CarriesInItsCrown(SocketTagValues.AREA_PET_SITTING).Lodges(Icons.RabbitFace, voice, height: 48, y: -14);
}
