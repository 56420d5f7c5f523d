using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content;

/// <summary>How the faces of passers-by change.</summary>
public static class Feeling
{
    /// <summary>Whoever the event tells of pulls that face, if they have one.</summary>
    /// <param name="owner">Of what looks for it.</param>
    public static FrameworkEventTransform Feel(this FrameworkEventTransform told, CharacterEmotionType mood, Piece owner)
    {
        DynamicGetComponent face = owner.Finder<CharacterFace>(Where.Children);
        return told.Asks(face, () => face.Supplied<CharacterFace>().ChangeEmotion(mood, silent: false));
    }
}
