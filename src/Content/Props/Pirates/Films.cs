namespace Content.Pirates;

/// <summary>Shows pictures one after another, such as those of a splash or of a crocodile that chews.</summary>
internal static class Films
{
    /// <summary>Shows pictures one after another at this moment, each for the same time. In the end, none of them is shown.</summary>
    /// <param name="part">The part to which the pictures are added.</param>
    public static void FlashesThrough(this Moment moment, Piece part, float secondsEach, params Picture[] pictures)
    {
        for (int i = 0; i < pictures.Length; i++)
        {
            Moment appears = i == 0 ? moment : moment.After(i * secondsEach);
            appears.ShowsBriefly(part.Put(pictures[i]), secondsEach);
        }
    }

    /// <summary>
    /// Adds pictures that are shown one after another when the returned component is executed. Until then, the first one is shown.
    /// </summary>
    public static ActionGameObjectAnimator AddFrames(this Piece piece, string name, float secondsEach, params Picture[] pictures)
    {
        Piece film = piece.AddGroup(name);
        return film.AddPartAnimation(secondsEach, film.PutEach(pictures));
    }
}
