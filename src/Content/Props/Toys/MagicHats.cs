namespace Content.Toys;

/// <summary>A magician's hat, from which a rabbit jumps out at a tap. Cuddly toys and pets can sit in it, and people can wear it.</summary>
public static class MagicHats
{
    public static Toy MagicHat(this ToyHolder holder, float x, float y, SoundAsset voice) => holder.Clothing(Clothes.TopHat, x, y)
        .CarriesInItsCrown(SocketTagValues.AREA_PET_SITTING).Lodges(Icons.RabbitFace, voice, height: 48, y: -14);
}
