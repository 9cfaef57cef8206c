namespace Kelvo.Engine.Text;

/// <summary>How bold letters are. Another weight than those that a family has gives the nearest one.</summary>
public enum FontWeight { Regular = 400, SemiBold = 600, Bold = 700, ExtraBold = 800 }
