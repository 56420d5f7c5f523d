namespace Framework.Actions;

/// <summary>What a tool does to whoever or whatever it is held at for a moment, such as cutting their hair.</summary>
internal interface IWorksOnPeople
{
    /// <summary>It is let go now. A child who does that at once means it as well: what it has begun there is done.</summary>
    /// <returns>Whether it has worked on anybody, and so goes home.</returns>
    bool FinishWork();
}
