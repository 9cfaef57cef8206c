using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Lets the viewer of the gallery change what a component reacts to. All shares go from 0 to 1, which is as designed.</summary>
public class TRIAL : Component
{
    const float NARROWEST = .3f;

    public Placement frame = null!;
    public Node width_slider = null!;
    public Node text_slider = null!;
    public Node children_slider = null!;

    public bool width;

    /// <summary>Becomes shorter, word by word.</summary>
    public Label? text;

    /// <summary>Its children are switched off, the last one first.</summary>
    public Node? children;

    string whole_text = "";

    public void change_width(float share)
    {
        var half = float.Lerp(NARROWEST, 1, share) / 2;
        frame.AnchorMin = frame.AnchorMin with { X = .5f - half };
        frame.AnchorMax = frame.AnchorMax with { X = .5f + half };
    }

    public void change_text(float share)
    {
        var words = whole_text.Split(' ');
        text!.Text = string.Join(' ', words.Take(Math.Max(1, (int)MathF.Round(share * words.Length))));
    }

    public void change_children(float share)
    {
        for (var i = 0; i < children!.Children.Count; i++)
            children.Children[i].SetActive(i < MathF.Round(share * children.Children.Count));
    }

    protected override void OnCreated()
    {
        whole_text = text?.Text ?? "";
        width_slider.SetActive(width);
        text_slider.SetActive(text != null);
        children_slider.SetActive(children != null);
    }
}
