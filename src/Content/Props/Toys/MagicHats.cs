namespace Content.Toys;

/// <summary>A magician's hat, from which a rabbit jumps out at a tap. Cuddly toys and pets can sit in it, and people can wear it.</summary>
public static class MagicHats
{
    public static Toy AddMagicHat(this ToyHolder holder, float x, float y, SoundAsset voice) => holder.AddClothing(Clothes.TopHat, x, y)
        .CarriesInItsCrown(SocketTagValues.AREA_PET_SITTING).HidesAnimal(Icons.RabbitFace, voice, height: 48, y: -14);
}
