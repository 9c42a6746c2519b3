global using Picture = ONYR.Content.Art.Picture;
