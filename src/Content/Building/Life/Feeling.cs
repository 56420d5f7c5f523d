using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content;

/// <summary>Changes the faces of people who come near.</summary>
public static class Feeling
{
    /// <summary>Gives whoever the event tells of another look on their face. Toys and pets have no such face.</summary>
    /// <param name="owner">The piece that gets the finder for the face.</param>
    public static FrameworkEventTransform ChangesFace(this FrameworkEventTransform told, CharacterEmotionType mood, Piece owner)
    {
        DynamicGetComponent face = owner.AddFinder<CharacterFace>(Where.Children);
        return told.CallsOn(face, () => face.Supplied<CharacterFace>().ChangeEmotion(mood, silent: false));
    }
}
