/*
 * Shows the look of the stage that follows the available ones, under a "coming soon" text in place
 * of its name.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The last page of the stage selection, about the city that opens next.</summary>
public class UNDER_CONSTRUCTION_STAGE_PAGE : Component
{
    public Label stage_name = null!;
    public Image skyscraper_image = null!;
    public Image projection_image = null!;
    public STAGE_PAGES_SO stage_pages_so = null!;
    public LocalisedText coming_soon_ls = null!;

    /// <summary>
    /// The index is the number of available stages: with 5 of them, 5 picks the sixth look. The
    /// caller checks beforehand that there is one.
    /// </summary>
    public void show_as_stage_coming_soon(int stage_index)
    {
        var look = stage_pages_so.stages[stage_index];
        skyscraper_image.Picture = look.stage_skyscraper;
        projection_image.Picture = look.projection_images.FirstOrDefault();
        stage_name.Text = coming_soon_ls.Text;
    }
}
