global using ONYR.Data.WebAPI.Review;
global using ONYR.Data.WebAPI.Story;
global using ONYR.Data.WebAPI.Tutorial.Request;
