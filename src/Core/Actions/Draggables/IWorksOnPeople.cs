namespace Framework.Actions;

/// <summary>What a tool does to whoever it is held at for a moment, such as cutting their hair.</summary>
internal interface IWorksOnPeople
{
    /// <summary>It is let go now. A child who does that at once means it as well: what it has begun on somebody is done.</summary>
    /// <returns>Whether it has worked on anybody.</returns>
    bool FinishWork();
}
