namespace Kelvo.Engine.Drawing;

/// <summary>What has a place of its own from back to front.</summary>
public interface ISorted
{
    string SortingLayer { get; set; }

    /// <summary>Higher ones lie in front.</summary>
    int SortingOrder { get; set; }
}
