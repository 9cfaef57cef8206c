namespace Kelvo.Model.Player; public class USER_DATA { }
